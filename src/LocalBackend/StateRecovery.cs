namespace LocalBackend;

/// <summary>Describes what was done about damaged state at the start of a backend.</summary>
/// <param name="DamagedFile">Path under which the damaged file was kept.</param>
/// <param name="RestoredFrom">Local time of the copy that replaced it; null if there was none and the backend began anew.</param>
public sealed record StateRecovery(string DamagedFile, DateTime? RestoredFrom);
