/*
 * Uses the inherited update unchanged, including its UPDATE_LOOK_DAILY_LIMIT gating.
 */
namespace Vyx2.Creations;

public sealed class UpdateLooksUGCSequence : UpdateUGCSequenceBase;
