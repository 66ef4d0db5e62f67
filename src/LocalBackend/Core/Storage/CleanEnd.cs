using System.Globalization;

namespace LocalBackend.Core;

/// <summary>
/// Notes what a database file looks like after it was checked, copied and closed. A start that finds it unchanged can open it at once. The note lies
/// beside the file; the next start voids it before it opens the file, so that it never describes a file that somebody has used since.
/// </summary>
/// <param name="file">Path of the database file.</param>
internal sealed class CleanEnd(string file)
{
    private readonly string note = file + ".checked";

    /// <summary>Whether another program still uses the file, or has left changes in the journal.</summary>
    private bool HasJournal => File.Exists(file + "-wal");

    private string Look => string.Create(CultureInfo.InvariantCulture, $"{new FileInfo(file).Length} {File.GetLastWriteTimeUtc(file).Ticks}");

    public void Note()
    {
        if (!HasJournal)
            File.WriteAllText(note, Look);
    }

    /// <summary>Voids the note. Returns whether there was one, and the file is still as it says.</summary>
    public bool TakeNote()
    {
        try
        {
            if (!File.Exists(note))
                return false;

            var isUnchanged = File.Exists(file) && !HasJournal && File.ReadAllText(note) == Look;

            // Even if the power fails now, the disk must not bring the note back.
            using (var written = File.Open(note, FileMode.Truncate))
                written.Flush(flushToDisk: true);
            File.Delete(note);
            return isUnchanged;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
