/*
 * Plays the tools that only a development backend offers: test accounts made with one click, and
 * the cheat menu with its wallet, values, quests and fame. Each play signs in, works the menu by
 * clicks and typed text, and checks either the answer that the menu shows or the state of the game
 * behind it.
 */
using Engine;
using Engine.Input;
using LocalBackend;
using Vyx2.Account;
using Vyx2.Hud;
using Zephra.Core;
using Zephra.Rewards;

namespace Plays;

public sealed class DeveloperPlays : IDisposable
{
    private readonly Town town = new(new LocalBackendOptions { Settings = new BackendSettings { IsForDevelopment = true } });

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_guest_made_with_one_click_fills_her_wallet_and_changes_a_setting()
    {
        var dev = town.Newcomer("Test").Clicks("Test girl").Sees("fjk409").Shows("developer-choice").Clicks("Back").Sees("Test boy").Shows("developer-login");
        // Cheats can be clicked only once the guest is in the game, so the profile and the gender
        // chosen with Test girl are checked after that.
        dev.Clicks("Test girl").Clicks("Guest User").Clicks("Cheats").Finds(() => Current.Profile!.IsGuest() && MyProfile.Instance.Attributes!.Gender == "Girl");

        dev.Clicks("Add coins").Sees("1,500").Sees("Done.").Shows("developer-wallet");
        // 1,500 less 266 leaves 1,234, which shows that the typed amount was taken and not a
        // preset one.
        dev.Types("266", into: "Amount").Clicks("Take coins").Sees("1,234");

        dev.Clicks("Values").Types("Goodbye", into: "Hello").Presses(Key.Enter).Shows("developer-values");
        // Looks at the loaded object itself, as the menu could show the new value without having
        // stored it.
        dev.Finds(() => App.Resources.Load<CheatMenuTestObject>("config/CheatMenuTestObject").TestEnum == CheatMenuTestObject.EnumTest.Goodbye);
        dev.Clicks("Next").Sees("WalkingSpeed").Clicks("Close cheats").DoesNotSee("WalkingSpeed");
    }

    [Fact]
    public void The_quests_of_each_kind_are_moved_on_from_the_cheat_menu()
    {
        // Hides the field of the same name, because this play needs a season as well. It is
        // disposed at the end of the method, the other one by Dispose.
        using var town = new Town(new LocalBackendOptions { Settings = new BackendSettings { IsForDevelopment = true, HasSeason = true } });
        town.Backend.AdvanceToSeason("night-knitter");
        var dev = town.Registered("Test").Clicks("Cheats").Clicks("Quests");

        dev.Types("hedgehog_pie_nuts", into: "Quest id").Clicks("Progress").Sees("Quest hedgehog_pie_nuts progressed").Clicks("State").Sees("Current progress: 1. Is Online: True. Target:3");
        // The id and the kind have to fit together. For daily quests the menu refuses to show a
        // state, and the next click on Kind leads on to those of the season.
        dev.Clicks("Kind").Types("random_daily_change_mood", into: "Quest id").Clicks("State").Sees("does not offer this");
        dev.Clicks("Kind").Sees("Season").Clicks("List").Sees("knitter_thread").Shows("developer-quests");
        dev.Types("knitter_thread", into: "Quest id").Clicks("Accept").Sees("Quest knitter_thread accepted").Clicks("State").Sees("State: Active");
        dev.Types("knitter_goal_20", into: "Quest id").Clicks("Progress").Sees("Quest knitter_goal_20 progressed").Clicks("State").Sees("Current progress: 1. Target:20");
        // An unknown id must be answered with a message.
        dev.Clicks("Read again").Sees("complete").Types("no_quest", into: "Quest id").Clicks("State").Sees("Quest no_quest not found");
    }

    [Fact]
    public void A_registered_test_player_may_chat_at_once()
    {
        var dev = town.Newcomer("Test", onPhone: true).Clicks("Test boy").Clicks("Registered User");

        dev.Types("Hello there", into: "Say something nice").Presses(Key.Enter).Sees("Hello there").Shows("developer-room");

        dev.Finds(() => !Current.Profile!.IsGuest() && MyProfile.Instance.Attributes!.Gender == "Boy");
        // 2500 fame are enough to reach level 4 from the start.
        dev.Clicks("Cheats").Types("2500", into: "Amount").Clicks("Add fame").Finds(() => DataModels.Get<Experience>().ExperienceData!.Level == 4);
        // The message of the new level is looked for only after the menu is closed.
        dev.Clicks("Close cheats").Sees("Level up!");
    }
}
