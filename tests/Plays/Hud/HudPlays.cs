/*
 * Plays through the main screen with simulated players: the top bar, the world map, the settings,
 * and how the buttons fit in windows of several shapes. Each test draws a player from the town,
 * chains steps on her, and changes the town's backend between the steps, so that the client has to
 * show a known state. The town belongs to one test instance and is disposed with it. The static
 * helpers at the end read the live scene and serve as conditions for Finds, Until and Ask, where
 * Until takes null as success and a text as the complaint.
 */
using Engine;
using Engine.Input;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Hud;
using Vyx2.Rooms;
using Vyx2.UI;
using Zephra.Core;
using Zephra.Net;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Plays;

public sealed class HudPlays : IDisposable
{
    /// <summary>
    /// Wide, tall and square. The square window has to stay last, because the walk through the
    /// doors runs in whatever size the loop leaves behind and names its pictures "hud-square".
    /// </summary>
    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (540, 960), (900, 900)];

    /// <summary>
    /// Pairs a button with words that its window shows. The words must be gone after Escape, so a
    /// text that also stands on the main screen itself would not do here.
    /// </summary>
    private static readonly (string Button, string Words)[] Doors =
    [
        ("Open HowToEarnFame Button", "Fame takes you"), ("Open HowToEarnGlintCoins Button", "How to earn"), ("Open HowToEarnDiamonds Button", "How to earn"),
        ("Settings", "Log out"), ("Rewards", "Daily bonus"), ("Animations Button", "Applause"), ("Conversations", "Hello"), ("Profile", "Close profile"),
    ];

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void The_top_bar_follows_coins_and_fame()
    {
        var anna = town.Anybody("Anna").SeesNothingCutOff();
        anna.Picture("hud-wide");
        var coins = anna.Ask(() => DataModels.Get<Wallet>().GetAmount("soft"));

        // Granting the difference makes the sum independent of what a newcomer starts with: with
        // 500 coins she gets 11,845 and ends at 12,345.
        town.Backend.Grant(anna.ProfileId, "soft", 12_345 - coins);

        // The level comes while a game has taken the bar away. The backend knows nothing of it.
        anna.ExpectsErrors("believes to be on level 7").Sees("12,345").Does(() =>
        {
            PersistentUIManager.Instance.SetVisibility(PersistentUIType.MainUITop, false);
            var levels = DataModels.Get<Vyx2.Rewards.ExperienceLevels>().LevelSchema;
            // The list counts from zero, so entry 6 holds the points at which level 7 begins and
            // entry 7 those at which it ends.
            var (from, to) = (levels[6].XPRequirement, levels[7].XPRequirement);
            var news = new PresenceNotificationExperienceChangedPayload { LevelReached = 7, CurrentXp = from + 33, CurrentLevelXpMin = from, CurrentLevelXpMax = to };
            // Both events go out while the bar is hidden. The bar must therefore pick up the level
            // and the points when it is shown again, not just while it listens on screen.
            EventBus.Instance.Publish(new ExperienceEvent(ExperienceEventType.LEVELED_UP, new ExperienceLevelledUpPayload(news)));
            EventBus.Instance.Publish(new ExperienceEvent(ExperienceEventType.EARNED_XP, new ExperienceEarnedPayload(from + 33)));
            PersistentUIManager.Instance.SetVisibility(PersistentUIType.MainUITop, true);
            PersistentUIManager.Instance.ResetUI(PersistentUIType.MainUITop);
            return Task.CompletedTask;
        });
        // The bar counts from the start of the level: from + 33 points less from gives "33 / ".
        // The upper number depends on the level table and is left open.
        anna.Until(() => anna.Texts.Contains("7") && anna.Texts.Any(text => text.StartsWith("33 / ")) ? null : "does not see level 7 and 33 points").Sees("Level up!");
    }

    [Fact]
    public void The_map_leads_to_the_beach_but_keeps_a_non_member_out_of_the_club()
    {
        var anna = town.Anybody("Anna").Clicks("World Map").Sees("Beach").SeesNothingCutOff();
        anna.Until(() => FramedPlace(anna) == "Plaza" ? null : "sees no frame around the plaza").Waits(0.5).Picture("map-wide");

        anna.Clicks("Locked home").Sees("at level 4").Clicks("OK");
        anna.Clicks("Beach").StandsIn("basic_beach").Clicks("World Map");
        anna.Until(() => FramedPlace(anna) == "Beach" ? null : "sees no frame around the beach");

        // The refusal is announced as an expected error before the click. The map closes all the
        // same, and she must still be on the beach that she came from.
        anna.ExpectsErrors("profileNotAllowed").Clicks("VIP Club").DoesNotSee("Where to?").Sees("This room is only open to VIPs").StandsIn("basic_beach").Waits(0.5).Picture("map-club-refused");
    }

    [Fact]
    public void The_name_of_the_home_on_the_map_is_as_good_as_its_picture()
    {
        var anna = town.Anybody("Anna").Clicks("World Map").Clicks("My home").Sees("at level 4").Clicks("OK").Clicks("CloseButton");
        town.Backend.RaiseTo(anna.ProfileId, level: 4);
        // Skipping the first match clicks the second "My home" on the map. The new level has to
        // have reached the client before that, or the map would still refuse her.
        anna.Sees("Level up!").Clicks("OK").Finds(() => MyHomeLevelGatingController.MyProfileCanSelectFirstHome()).Clicks("World Map").Clicks("My home", skip: 1).Sees("Cosy");

        // The last level is celebrated as well.
        town.Backend.RaiseTo(anna.ProfileId, level: 30);
        anna.Presses(Key.Escape).DoesNotSee("Cosy").Sees("Level up!");
    }

    [Fact]
    public void The_settings_lead_out_of_the_game_and_the_bar_is_back_after_logging_in()
    {
        var anna = town.Registered("Anna", onPhone: true).SeesNothingCutOff();
        anna.Clicks("Chat history").Waits(0.5).Picture("hud-phone");
        anna.Clicks("World Map").Sees("Beach").Waits(0.5).Picture("map-phone");

        anna.Clicks("CloseButton").DoesNotSee("Where to?");
        // Her place is kept from before the logout, to be compared with where she stands after
        // logging in again.
        var place = anna.WalksTo(-1.5f, 4.75f).Place;
        anna.Clicks("Settings").Sees("Log out").Waits(0.5).Picture("hud-settings");
        // The first way out ends at the form for a new password, and Escape leaves her logged in.
        // The logout itself is accepted on the second visit.
        anna.Clicks("Log out").Sees("you will need your password").Shows("hud-log-out").Clicks("I forgot my password").Sees("New password").Shows("hud-new-password").Presses(Key.Escape).DoesNotSee("New password");
        anna.Clicks("Settings").Clicks("Log out").Sees("Do you want to log out?").Clicks("Accept").Sees("Hello again!").DoesNotSee("Say something nice");

        anna.Clicks("login").GivesPassword().StandsIn().SeesStanding(anna, place.X, place.Z).Clicks("World Map").Sees("Beach");
    }

    [Fact]
    public void The_full_main_screen_fits_every_window_and_all_its_buttons_lead_somewhere()
    {
        var anna = town.Registered("Anna");
        var (benny, annaId) = (town.Registered("Benny"), anna.ProfileId);
        foreach (var friend in ((string[])["Cleo", "Dario", "Elise", "Finn"]).Select(name => town.Backend.AddLookalike(annaId, name)))
        {
            town.Backend.Befriend(annaId, friend);
            town.Backend.AddMessages(friend, annaId, "Hello");
            // With two dollar signs, double braces insert a value and single braces stay part of
            // the JSON.
            town.Backend.Push(annaId, "giftGivenEvent", $$"""{ "giverProfileId": "{{friend}}", "receiverProfileId": "{{annaId}}" }""");
        }

        town.Backend.Grant(annaId, "soft", 87_654);
        town.Backend.Grant(annaId, "hard", 1_224);
        town.Backend.AddCollect(annaId, "daily_gift_collects", coins: 50);
        benny.Does(() => Managers.RelationshipManager.CreateFriendRequest(annaId, default));
        // Four friends have been added, but the expected "1" is the one request that Benny has
        // sent. The "4" further on is one unread conversation from each friend.
        anna.Counts("Friends", "1").Does(() =>
        {
            MainUiTop.Instance!.CheckUnreadConversationNotifications(default);
            return Task.CompletedTask;
        }).Counts("Conversations", "4");

        foreach (var (width, height) in Windows)
        {
            anna.ResizesTheWindow(width, height).Shows($"hud-{width}").Finds(() => !DoButtonsOverlap());
            anna.Clicks("World Map").Sees("Beach").Shows($"hud-{width}-map").Clicks("CloseButton").DoesNotSee("Where to?");
        }

        foreach (var (button, words) in Doors)
            anna.Clicks(button).Sees(words).Shows($"hud-square-{button}").Presses(Key.Escape).DoesNotSee(words);
    }

    [Fact]
    public void An_avatar_out_of_sight_is_marked_at_the_edge_also_after_a_resize_and_a_click_brings_it_back()
    {
        var anna = town.Newcomer("Anna").SignsUp().StandsIn().Finds(() => !IsMarked());

        // The drag is part of the condition, so each further try turns the view a little more
        // until the mark appears. Starting at 60 and moving by 420 ends at 480, still inside the
        // window of 540.
        anna.ResizesTheWindow(540, 960).Until(() => anna.PointsAt(60, 480).DragsBy(420, 0).Ask(() => IsMarked()) ? null : "sees no mark").Shows("hud-mark");
        anna.ResizesTheWindow(480, 800).Finds(() => IsMarked()).Clicks("Somebody out of view").Finds(() => !IsMarked());
    }

    /// <summary>
    /// Compares each box with those after it, so three boxes give the pairs 0-1, 0-2 and 1-2. The
    /// comparisons are strict, and boxes that merely share an edge pass. A name without a match in
    /// the scene adds no box.
    /// </summary>
    private static bool DoButtonsOverlap()
    {
        var names = (string[])["Settings", "News", "Gifts", "Rewards", "World Map", "Friends", "Conversations", "Animations Button", "Backpack", "Clothes shop", "Dressing room", "Bar", "Strip"];
        var boxes = App.Scenes.FindAll<RectTransform>().Where(part => names.Contains(part.Name))
            .Select(part => UIUtility.GetCornersInScreenSpace(part, Managers.UIManager.Camera)).ToList();
        return boxes.Index().Any(one => boxes.Skip(one.Index + 1).Any(other =>
            one.Item.MinX < other.MaxX && other.MinX < one.Item.MaxX && one.Item.MinY < other.MaxY && other.MinY < one.Item.MaxY));
    }

    /// <summary>
    /// A mark may exist and yet be parked beside the screen. It counts when its distance from the
    /// middle is less than half the width of its parent, so below 270 in a width of 540.
    /// </summary>
    private static bool IsMarked() => App.Scenes.Find<AvatarOffscreenIndicator>() is { Transform.Parent: RectTransform screen } mark
        && Math.Abs(mark.RectTransform.AnchoredPosition.X) < screen.Width / 2f;

    /// <summary>
    /// Climbs from the frame to the loadable element around it and reads the text there. A missing
    /// link anywhere gives null, which equals no place name, so the caller's Until goes on
    /// complaining.
    /// </summary>
    private static string? FramedPlace(Player player) => player.Ask(() => Managers.UIManager.GetFirstInstanceOf<WorldMapPopup>()
        ?.GetComponentById("34c22f73-b5aa-409b-bba6-1320bf4b4016")?.Transform.Parent?.SceneObject.GetInParents<UILoadable>()?.GetComponentByName<TextUI>("Text")?.GetText());
}
