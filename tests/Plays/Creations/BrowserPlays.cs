using Engine.Input;
using SkiaSharp;

namespace Plays.Creations;

public sealed class BrowserPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Ben_finds_what_Ann_has_made_and_loves_it()
    {
        var (ann, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        var look = town.Backend.AddCreation(ann.ProfileId, "Looks", "Pirate <b>on</b> a Sunday", Picture(600, 1000));
        for (var i = 0; i < 9; i++)
            town.Backend.AddCreation(ann.ProfileId, i % 2 == 0 ? "ArtBooks" : "Looks", "Page number " + i, Picture(i % 2 == 0 ? 1200 : 600, i % 2 == 0 ? 900 : 1000));
        town.Backend.Love(ann.ProfileId, look);

        ben.Clicks("Studio").Sees("Nobody has made anything").Shows("studio-none");
        ben.Clicks("Looks").Sees("Pirate <b>on</b>").Shows("studio-looks");
        ben.Clicks("Art books").Sees("Page number").Shows("studio-pages");
        ben.Clicks("Open").Sees("By Anna").Shows("preview-page").Clicks("Next").Sees("Page number 6").Shows("preview-next");
        ben.Clicks("Enter full screen").Shows("preview-full").Clicks("Hide or show buttons").Shows("preview-bare").Clicks("Hide or show buttons").Presses(Key.Escape).Sees("Page number 6");
        ben.Clicks("Close").Clicks("Looks").Clicks("Open").Sees("Pirate").Shows("preview-look").Clicks("Who loved this").Sees("Who loves this").Shows("preview-lovers");
    }

    [Fact]
    public void Ann_hides_her_look_and_throws_it_away()
    {
        var ann = town.Registered("Anna").MakesALook("My best hat");

        ann.Clicks("Studio").Clicks("Looks").Clicks("Mine").Sees("My best hat").Shows("studio-mine");
        ann.Clicks("Everybody sees it").Sees("Your look").Shows("studio-privacy").ClicksAt(453, 332).Types("My secret hat", into: "My best hat").Clicks("Save");
        ann.Sees("My secret hat").Clicks("Only you see it").Clicks("Cancel").DoesNotSee("Your look");

        ann.Clicks("Open").Sees("By Anna").Shows("preview-own").Clicks("Who may see it").Sees("Your look").ClicksAt(453, 332).Clicks("Save");
        ann.DoesNotSee("Your look").Clicks("Edit creation").Sees("Your look").Clicks("Cancel");
        ann.Clicks("Delete creation").Sees("Do you want to delete this look?").Clicks("YES").DoesNotSee("By Anna").Shows("studio-deleted");
        ann.Clicks("Recent").Sees("Nothing here yet").Clicks("Movies").Clicks("Create").Sees("level 5").Clicks("OK").Clicks("Art books").Clicks("Create").Sees("Save");
    }

    private static byte[] Picture(int width, int height)
    {
        var samples = Environment.GetEnvironmentVariable("SAMPLE_PICTURES");
        if (samples is not null)
        {
            var files = Directory.GetFiles(samples, width > height ? "page_*.png" : "look_*.png");
            return File.ReadAllBytes(files[Random.Shared.Next(files.Length)]);
        }

        using var bitmap = new SKBitmap(width, height);
        bitmap.Erase(SKColors.SkyBlue);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
