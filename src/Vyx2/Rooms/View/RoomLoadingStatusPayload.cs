/*
 * Progress data of a RoomLoadingStatusEvent; as a record, compared by value.
 */
namespace Vyx2.Rooms;

public sealed record RoomLoadingStatusPayload(string? AssetName, int RemainingProps, int TotalProps);
