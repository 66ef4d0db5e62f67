using System.Runtime.CompilerServices;
using Engine;
using Engine.UI;
using Vyx2.Creations;

namespace Plays;

public sealed partial class Player
{
    public Player BeginsAPage() => Clicks("Studio").Clicks("Pages").BeginsAnother();

    /// <summary>In the browser, which is open.</summary>
    public Player BeginsAnother() => Clicks("Create").Sees("Save").Finds(() => ArtBookEditor.Instance!.BackgroundElement != null);

    /// <summary>The one on which the open page lies, with a hole at its place.</summary>
    public Player SeesTheDesk() => Finds(() => App.Scenes.FindAll<CutOut>().Exists(hole => hole.Target?.Name == "Page"), "the desk below the page");

    /// <summary>Waits until it is there, as it would follow him into another clip.</summary>
    public Player PutsOnThePage(string item)
    {
        var former = Ask(Chosen);
        return Clicks(item).Finds(() => Chosen() is not 0 and var chosen && chosen != former, $"{item} on the page");

        static int Chosen() => ArtBookEditor.Instance!.TargetUGCElement is { } element ? RuntimeHelpers.GetHashCode(element) : 0;
    }

    public Player PutsASticker() => PutsOnThePage("sticker_sun");

    /// <param name="title">None leaves the one that the creation has.</param>
    /// <param name="picture">Keeps what he sees before he confirms.</param>
    public Player Saves(string? title = null, string? picture = null)
    {
        Clicks("Save");
        if (title is not null)
            Types(title, into: "What is your page called?");
        if (picture is not null)
            Shows(picture);
        return Clicks("Publish");
    }
}
