namespace LocalBackend;

/// <summary>The state was damaged when the backend started.</summary>
/// <param name="DamagedFile">Where it was kept.</param>
/// <param name="RestoredFrom">The local time of the copy that took its place; none where the backend had to begin anew.</param>
public sealed record StateRecovery(string DamagedFile, DateTime? RestoredFrom);
