namespace Vyx2.Creations;

/// <summary>The competition was over when the entry arrived.</summary>
public sealed class CompetitionEntrySubmittedTooLateException : Exception;
