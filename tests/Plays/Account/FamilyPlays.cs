using Engine;
using Vyx2.Creations;
using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Plays.Account;

/// <summary>Several players who take turns at one computer.</summary>
public sealed class FamilyPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Whoever_stands_in_the_page_of_another_one_leaves_it_to_him_and_finds_her_own_after_a_wrong_click()
    {
        var laptop = town.Registered("Benny").LogsOut().Clicks("Somebody else");
        laptop.Clicks("Girl").Clicks("Next").Types("Clara", into: "name").Clicks("That's me!").Sees("Register to chat").Waits(1);
        laptop.Clicks("Settings").Sees("Log out").Shows("settings-guest").Clicks("Somebody else").Sees("Who wants to play?").Finds(ShowsTwoFaces).Clicks("Clara").Sees("Register to chat").BeginsAPage().PutsASticker().Shows("editor-somebody-else");

        // A guest has no password, so she stays on the list.
        laptop.Clicks("Somebody else").Sees("Who wants to play?").Sees("Clara").Clicks("Benny").Sees("What is your password?").Clicks("back");
        laptop.Sees("Who wants to play?").Clicks("Clara").Sees("Clara is not done with this yet").Shows("work-of-another").Sees("Save").Finds(HasSticker);

        laptop.Clicks("Somebody else").Clicks("Benny").GivesPassword().StandsIn().BeginsAPage().Clicks("Somebody else").Clicks("No").DoesNotSee("Do you want to log out?");
        laptop.PutsASticker().Clicks("Somebody else").Clicks("Yes").Sees("Who wants to play?").Clicks("Somebody else").Sees("Who do you want to be?");
        laptop.Clicks("back to the players").Sees("Who wants to play?").Finds(ShowsTwoFaces).Clicks("Somebody else").Clicks("Log in").Clicks("next").Sees("What is your password?").Clicks("back").Sees("What is your avatar called").Clicks("back").Sees("Who wants to play?");

        laptop.Clicks("Benny").GivesPassword("otter43").Sees("do not belong together").Clicks("OK").Sees("What is your avatar called").Clicks("next").GivesPassword().Sees("Save").Finds(HasSticker);
    }

    /// <summary>Whether each stands at his place, whoever has played last, and has another face than the figure for those without a portrait.</summary>
    private static bool ShowsTwoFaces()
    {
        var rows = App.Scenes.FindAll<LoginInfoDisplayer>().OrderByDescending(row => row.RectTransform.Position.Y).ToList();
        return rows.Select(row => row.GetComponentByName<TextUI>("name")!.GetValue()).SequenceEqual(["Benny", "Clara"])
            && rows.Select(row => row.GetComponentByName<AvatarSnapshotUI>("face")!.Image.Texture).Distinct().Count(face => face is not null) == 2;
    }

    private static bool HasSticker() => ArtBookEditor.Instance?.Document?.Elements is { Count: > 1 };
}
