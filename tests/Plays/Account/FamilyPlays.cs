using Engine;
using Engine.Input;
using Plays.Creations;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Plays.Account;

/// <summary>Several players who take turns at one computer.</summary>
public sealed class FamilyPlays : IDisposable
{
    private static readonly Color Mixed = Color.FromBytes(0x12, 0x34, 0x56);

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Whoever_stands_in_the_page_of_another_one_leaves_it_to_him_and_finds_her_own_after_a_wrong_click()
    {
        // As long as only one is known, the page is his.
        var laptop = town.Registered("Benny").BeginsAPage().PutsASticker().Restarts().Sees("Save").Waits(2).DoesNotSee("is not done with this yet");

        // What somebody else has changed there is gone when she leaves it, and not his page.
        laptop.PutsOnThePage("sticker_heart").Clicks("Back").Clicks("Leave").StandsIn().Clicks("Create").Clicks("Go on with it").Finds(HasOneSticker);
        laptop.Clicks("Back").Sees("Keep it for later?").Clicks("Throw it away").StandsIn().LogsOut().Clicks("Somebody else");

        laptop.Clicks("Girl").Clicks("Next").Types("Clara", into: "name");
        laptop.Clicks("That's me!").Sees("Register to chat").Waits(1);
        laptop.Clicks("Settings").Sees("Log out").Shows("settings-guest").Clicks("Somebody else").Sees("Who wants to play?").Finds(ShowsTwoFaces).Clicks("Clara").Sees("Register to chat").BeginsAPage().PutsASticker().Shows("editor-somebody-else");

        // A guest has no password, so she stays on the list, also if the game is closed there.
        laptop.Clicks("Somebody else").Sees("Who wants to play?").Sees("Clara").Restarts().Sees("Who wants to play?");
        laptop.Clicks("Benny").Sees("What is your password?").Presses(Key.Enter).Waits(1).DoesNotSee("do not belong together").Sees("What is your password?").Clicks("back");
        laptop.Sees("Who wants to play?").Clicks("Clara").Sees("Clara is not done with this yet").Finds(ShowsMaker).Shows("work-of-another").Sees("Save").Finds(HasSticker);
        laptop.SleepsFor(TimeSpan.FromMinutes(20)).Sees("Clara is not done with this yet").Finds(ShowsMaker).SeesTheDesk().Shows("work-woken");

        // Whoever can't read gets away from it by every button but one, and it is still there.
        laptop.Clicks("Back").Sees("Keep it for later?").Shows("work-kept").Clicks("Keep it").Sees("Mine").Restarts().Sees("Save").Finds(HasSticker);
        laptop.Clicks("Back").Sees("Keep it for later?").Presses(Key.Escape).Sees("Mine").Clicks("Create").Clicks("Go on with it").Sees("Save").Finds(HasSticker);

        laptop.Clicks("Somebody else").Clicks("Benny").GivesPassword().StandsIn().BeginsAPage().Clicks("Somebody else").Clicks("No").DoesNotSee("Do you want to log out?");
        laptop.PutsASticker().Does(DyesNewClothes).Clicks("Somebody else").Clicks("Yes").Sees("Who wants to play?").Clicks("Somebody else").Sees("Who do you want to be?");
        Assert.False(laptop.WaitsFor(laptop.Ask(AreNewClothesDyed)));
        laptop.Clicks("back to the players").Sees("Who wants to play?").Finds(ShowsTwoFaces).Clicks("Somebody else").Clicks("Log in").Clicks("next").Sees("What is your password?").Clicks("back").Sees("What is your avatar called").Clicks("back").Sees("Who wants to play?");

        laptop.Clicks("Benny").GivesPassword("otter43").Sees("not the right password").Shows("wrong-password").Clicks("OK").GivesPassword().Sees("Save").Finds(HasSticker).DoesNotSee("is not done with this yet");

        // Whoever comes back from a page sees what all have made, and not only what the one before has.
        laptop.Clicks("Back").Clicks("Keep it").StandsIn().Does(OpensHisWorks).Sees("Nothing to see here yet").DoesNotSee("Mine").Clicks("Close").DoesNotSee("Nothing to see here yet").Clicks("Settings").Sees("Log out").DoesNotSee("Somebody else").Shows("settings-registered").Clicks("Log out").Clicks("Yes");
        laptop.Sees("Who wants to play?").Clicks("Clara").Sees("Save").Finds(HasSticker).Clicks("Back").Clicks("Keep it").Sees("Mine");
    }

    /// <summary>As a child does who mixes colours for something that new avatars wear too.</summary>
    private static async Task DyesNewClothes()
    {
        foreach (var item in (await AvatarCreatorItemsManager.GetAvatarCreatorItems(default)).OfType<VYXItemRelation>())
            item.Colors = [Mixed];
    }

    private static async Task<bool> AreNewClothesDyed() =>
        (await AvatarCreatorItemsManager.GetAvatarCreatorItems(default)).OfType<VYXItemRelation>().Any(item => item.Colors is [var color] && color == Mixed);

    private static Task OpensHisWorks()
    {
        UGCBrowserManager.Instance.OpenForSpecificProfile(Current.Profile!);
        return Task.CompletedTask;
    }

    /// <summary>Whether each stands at his place, whoever has played last, and has another face than the figure for those without a portrait.</summary>
    private static bool ShowsTwoFaces()
    {
        var rows = App.Scenes.FindAll<LoginInfoDisplayer>().OrderByDescending(row => row.RectTransform.Position.Y).ToList();
        return rows.Select(row => row.GetComponentByName<TextUI>("name")?.GetValue()).SequenceEqual(["Benny", "Clara"])
            && rows.Select(row => row.GetComponentByName<AvatarSnapshotUI>("face")!.Image.Texture).Distinct().Count(face => face is not null) == 2;
    }

    private static bool ShowsMaker() => App.Scenes.Find<GenericNotificationPopup>()?.GetComponentByName<AvatarSnapshotUI>("Face") is { Visible: true, Image.Texture: not null };

    private static bool HasOneSticker() => ArtBookPlays.CountOfElements() == 2;

    private static bool HasSticker() => ArtBookPlays.CountOfElements() > 1;
}
