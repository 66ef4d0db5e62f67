namespace Vyx2.Creations;

/// <summary>The competition had ended before the entry arrived.</summary>
public sealed class CompetitionEntrySubmittedTooLateException : Exception;
