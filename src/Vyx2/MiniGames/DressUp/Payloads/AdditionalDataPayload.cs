/*
 * Groups a garment's colours and picture with the places it occupies; either may be null.
 */
namespace Vyx2.MiniGames;

public sealed record AdditionalDataPayload(ZephraDataPayload? ZephraData, Vyx2DataPayload? VYX2Data);
