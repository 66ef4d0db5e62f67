/*
 * Sets the backend's clock to a day of the year, brings a new player with money and membership
 * into that day, and lets her buy at the stands. A purchase counts when the thing lies in her
 * hand, which BuysAt and BuysSurpriseAt read from the carriable controller. Two further plays
 * watch the props themselves: one looks in each frame for props that the day's settings hide, the
 * other changes the day under a player who stays where she is. Within a play the dates must
 * ascend, because Comes moves the one clock on from where it stands.
 */
using Engine;
using Engine.Drawing;
using Engine.Skeletons;
using LocalBackend;
using Vyx2.Core;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;

namespace Plays.Rooms;

/// <summary>Opens every stand of the year where it stands, and buys something there.</summary>
public sealed class FestivalPlays : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each play, so each gets its own town and its own clock. The
    /// stands hang on the season, which is switched on here.
    /// </summary>
    private readonly Town town = new(new LocalBackendOptions { Settings = new BackendSettings { HasSeason = true } });

    public void Dispose() => town.Dispose();

    [Fact]
    public void Stands_of_Valentines_day_sell_what_they_show()
    {
        var anna = Comes("Anna", "2027-02-07");
        BuysAt(anna, 1200, "Winged letter", "winged_letter");
        // The same stand is opened a second time to watch its keeper, who talks first, then rests,
        // and is happy only after a purchase.
        anna.ClicksProp(1200).Finds(() => KeeperPlays("talk")).Finds(() => KeeperPlays("idle")).Sees("Winged letter").Shows("festival-snail-mail");
        PricesTakeClicksToo(anna).Clicks("BuyBtn").Finds(() => KeeperPlays("happy")).Clicks("Close stand");

        // Three and six days after Anna's visit other stands are tried, each by a player of its
        // own.
        BuysAt(Comes("Benny", "2027-02-10"), 1210, "Heart for two", "half_heart");
        BuysAt(Comes("Clara", "2027-02-13"), 1220, "Snail balloon", "snail_balloon");
    }

    [Fact]
    public void Stands_of_Easter_sell_what_they_show()
    {
        var anna = Comes("Anna", "2027-03-28");
        BuysAt(anna, 1310, "Tulip on foot", "boot_tulip");
        BuysAt(anna, 1320, "Breakfast egg", "breakfast_egg");
        BuysAt(anna, 1330, "Nest cake", "nest_cake");
        // BuysAt does not fit here: this egg is not looked for in the hand, and its card vanishes
        // once it is bought.
        anna.ClicksProp(1340).Clicks("Shy egg").Clicks("BuyBtn").DoesNotSee("Shy egg");
        // The second visit finds the note in place of the card, so the egg cannot be bought twice
        // by the same player.
        anna.ClicksProp(1340).Sees("Your egg lives in your backpack.").Shows("festival-tilsy").Clicks("Close stand");

        anna = GoesTo(Comes("Benny", "2027-03-29"), "basic_beach");
        BuysAt(anna, 570, "Sunny toast", "sunny_toast");
        BuysAt(anna, 580, "Cress head", "cress_egg");
        BuysSurpriseAt(anna, 590, "easter_egg_");
        // The surprise must also have brought its colours along, not only the right name.
        anna.Finds(() => Controllers.Get<CarriableController>().CurrentCarriable is IContentWithColors { Colors.Count: > 0 });
        BuysAt(GoesTo(anna, "basic_vip_club"), 340, "Carrot juice", "carrot_juice");
    }

    [Fact]
    public void Stands_of_the_summer_festival_sell_what_they_show()
    {
        var anna = GoesTo(Comes("Anna", "2027-07-18"), "basic_beach");
        BuysAt(anna, 700, "Sundae", "sundae");
        BuysAt(anna, 710, "Slice of melon", "melon_slice");
        BuysAt(anna, 720, "Bubble wand", "bubble_wand");
    }

    [Fact]
    public void Stands_of_October_and_Halloween_sell_what_they_show()
    {
        var anna = Comes("Anna", "2027-10-21");
        BuysAt(anna, 1560, "Pumpkin soup", "pumpkin_soup");
        BuysSurpriseAt(anna, 1570, "pumpkin_");
        BuysAt(GoesTo(anna, "basic_beach"), 790, "Toffee apple", "toffee_apple");

        // One day later the plaza is asked for stands 1660 and 1670 instead of 1560 and 1570, so
        // the two visits lie on both sides of a change of stands.
        anna = Comes("Benny", "2027-10-22");
        BuysAt(anna, 1660, "Pumpkin pie", "pumpkin_pie");
        BuysAt(anna, 1670, "Learner's broom", "witch_broom");
        BuysAt(GoesTo(anna, "basic_beach"), 870, "Ghost meringue", "ghost_meringue");
        BuysAt(GoesTo(anna, "basic_forest"), 1500, "Frog potion", "frog_potion");
        BuysAt(GoesTo(anna, "basic_vip_club"), 400, "Bat shake", "bat_shake");
    }

    [Fact]
    public void Stands_of_December_sell_what_they_show_until_the_first_of_January()
    {
        var anna = Comes("Anna", "2027-12-31");
        BuysAt(anna, 1750, "Hot apple punch", "apple_punch");
        BuysAt(anna, 1090, "Snow globe", "snow_globe");
        BuysAt(GoesTo(anna, "basic_beach"), 940, "Candy cane", "candy_cane");
        BuysAt(GoesTo(anna, "basic_vip_club"), 410, "Snowman shake", "snow_shake");

        // Twelve hours after midnight the plaza must sell ice cream and the beach popcorn again.
        anna = Comes("Benny", "2028-01-01");
        BuysAt(anna, 100, "Ice cream", "icecream");
        BuysAt(GoesTo(anna, "basic_beach"), 70, "Popcorn", "popcorn");
    }

    [Fact]
    public void Nothing_of_another_festival_is_drawn_behind_the_loading_screen()
    {
        var anna = Comes("Anna", "2027-05-03").Does(() =>
        {
            // Runs in the draw phase of each frame from here on, so a prop that shows for a single
            // frame during loading is caught, which a look after arrival would miss.
            App.Loop.Add(FramePhase.Draw, () =>
            {
                // A prop ought to be hidden when its setting equals HideIfOn: a setting that is on
                // with HideIfOn true, or off with HideIfOn false. Props without a setting, or with
                // one that is not known, are passed over.
                if (App.Scenes.FindAll<PropInfo>().Find(prop => RemoteConfigData.HasKey(prop.ConfigValue ?? "") && RemoteConfigData.GetBoolValue(prop.ConfigValue!) == prop.HideIfOn) is { } early)
                    Log.Error($"{early} is drawn today");
            });
            return Task.CompletedTask;
        });
        // Two changes of room, so that both the beach and the plaza are loaded while the check
        // runs.
        GoesTo(GoesTo(anna, "basic_beach"), "basic_plaza");
    }

    [Fact]
    public void Snow_falls_while_a_player_stands_in_the_plaza()
    {
        // Waits until no request is under way, since an answer from the old day could otherwise
        // arrive after the clock has moved and bring autumn back.
        var anna = Comes("Anna", "2027-11-30").Finds(() => Meadow().EndsWith("autumn_days", StringComparison.Ordinal) && !HttpRequest.IsAnyUnderWay);

        town.Backend.AdvanceClock(TimeSpan.FromDays(1));
        // The settings must have arrived before the props are told to follow them; the other way
        // round they would be sorted by those of November. She does not leave the room meanwhile.
        anna.Does(async () =>
        {
            await RemoteConfigService.Instance.FetchConfigs();
            RoomViewer.Instance!.UpdatePropsVisibilityByConfigValue();
        });

        anna.Finds(() => Meadow().EndsWith("winter_days", StringComparison.Ordinal)).Picture("festival-first-snow");
        // The forest is entered after the change and has to show winter on its covered pictures as
        // well.
        GoesTo(anna, "basic_forest").Finds(() => App.Scenes.FindAll<CoveredPicture>().Exists(picture => picture.Get<SpriteRenderer>()!.Sprite!.Name.EndsWith("winter_days", StringComparison.Ordinal)));
    }

    /// <summary>At the lower rim of that of the paper plane, which hangs below its card.</summary>
    private static Player PricesTakeClicksToo(Player player) => player.ClicksAt(653, 604);

    /// <summary>
    /// Waits until the thing is in her hand before the stand is closed, and until its name is gone
    /// before the next prop is clicked, so that calls can follow each other directly.
    /// </summary>
    private static void BuysAt(Player anna, int prop, string thing, string asset) =>
        anna.ClicksProp(prop).Clicks(thing).Clicks("BuyBtn").Finds(() => Held() == asset).Clicks("Close stand").DoesNotSee(thing);

    /// <summary>
    /// Which of several things comes out is not known beforehand, so only the beginning of its name
    /// is compared: "pumpkin_" lets any asset through that starts so. An empty hand counts as an
    /// empty name and keeps the play waiting.
    /// </summary>
    private static void BuysSurpriseAt(Player anna, int prop, string assets) =>
        anna.ClicksProp(prop).Clicks("buybutton_01").Clicks("BuyBtn").Clicks("Hooray!").Finds(() => (Held() ?? "").StartsWith(assets, StringComparison.Ordinal)).Shows("festival-surprise");

    /// <summary>
    /// Gives the name of the ground's picture, whose ending tells the time of year, or an empty
    /// text while there is none.
    /// </summary>
    private static string Meadow() => App.Scenes.FindAll<SpriteRenderer>().Find(picture => picture.Name == "meadow tiles")?.Sprite?.Name ?? "";

    private static string? Held() => Controllers.Get<CarriableController>().CurrentCarriable?.Asset;

    private static bool KeeperPlays(string animation) => App.Scenes.Find<StandScreen>()?.GetInChildren<SkeletonAnimator>()?.AnimationName == animation;

    /// <summary>
    /// Asks for the room directly, without door or map. It returns only when the room's "Backpack"
    /// button is seen, so that a click on a prop may follow.
    /// </summary>
    private static Player GoesTo(Player player, string room) => player.Does(() => ChatRoomManager.Instance.RequestRoom(room, default)).StandsIn(room).Sees("Backpack");

    /// <summary>Another player each time, so that nothing of the days before is in his way.</summary>
    private Player Comes(string name, string date)
    {
        // Moves the clock by the difference to noon UTC of the wanted day. From 7 February at noon
        // to "2027-02-10" that is three days, less what the play has used up meanwhile. It comes
        // before the registration, so that the player's game opens on the new day.
        town.Backend.AdvanceClock(DateTimeOffset.Parse(date + "T12:00Z") - town.Backend.Now);
        var player = town.Registered(name);
        town.Backend.Grant(player.ProfileId, Currencies.Soft, 2000);
        // The club admits only members, and several plays go on to its stand.
        town.Backend.GrantVip(player.ProfileId, TimeSpan.FromDays(30));
        return player;
    }
}
