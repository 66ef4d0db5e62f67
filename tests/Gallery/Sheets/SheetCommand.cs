/*
 * Runs the gallery's command that draws one kind of sheet and saves it as a picture. Run looks the
 * kind up in Kinds, lets it fill a new Sheet and returns 0 when saved, 1 when content or names do
 * not fit and 2 for wrong usage.
 */
using ContentPacker;
using Engine;

namespace Gallery.Sheets;

internal static class SheetCommand
{
    public const string Name = "sheet";

    /// <summary>
    /// The keys are also listed in the usage text, so a kind added here shows up there by itself.
    /// </summary>
    private static readonly Dictionary<string, Action<AvatarSheets>> Kinds = new()
    {
        ["items"] = sheets => sheets.Items(),
        ["poses"] = sheets => sheets.Poses(),
        ["layers"] = sheets => sheets.Layers(),
        ["faces"] = sheets => sheets.Faces(),
        ["moves"] = sheets => sheets.Moves(),
        ["crowd"] = sheets => sheets.Crowd(),
        ["previews"] = sheets => sheets.Previews(),
    };

    public static int Run(string[] words)
    {
        if (words is not [var kind, var path, .. var names] || !Kinds.TryGetValue(kind, out var draw))
        {
            Console.Error.WriteLine($"Usage: Gallery {Name} ({string.Join(" | ", Kinds.Keys)}) PICTURE.png [NAME...]; see docs/avatars.md.");
            return 2;
        }

        // Must exist before the Sheet, whose camera is an object on the stage.
        using var runtime = new Runtime(new RuntimeOptions());
        try
        {
            var sheet = new Sheet();
            draw(new AvatarSheets(new PackedAvatars(), sheet, names));
            // Caught just below, so it ends as a message and 1; Save could not measure an empty
            // sheet.
            if (sheet.IsEmpty)
                throw new ArgumentException("Nothing on this sheet fits the names.");

            sheet.Save(path);
            return 0;
        }
        catch (Exception problem) when (problem is ContentException or ArgumentException)
        {
            Console.Error.WriteLine(problem is ContentException named ? $"content/{named.File}({named.Line}): {named.Message}" : problem.Message);
            return 1;
        }
    }
}
