/*
 * Plays the quiz through players who find their way by the words on the screen, in a town with a
 * local backend. xUnit builds the class anew for each test, so a town belongs to one test and is
 * disposed of with it. Where rounds are played, waiting rests on Hurry: Until repeats it, and each
 * call looks for the awaited thing or else moves the backend's clock on and answers a question.
 * The other tests break the line or stop the backend and check the way back.
 */
using Engine;
using Engine.Input;
using Engine.Physics;
using Engine.UI;
using LocalBackend;
using Vyx2.Account;
using Vyx2.Hud;
using Vyx2.MiniGames;
using Vyx2.Rooms;
using Vyx2.Social;
using Zephra.Account;
using Zephra.Core;
using Zephra.Shops;
using Zephra.UI;

namespace Plays.MiniGames;

public sealed class QuizPlays : IDisposable
{
    private const string Answer = "Answer of the quiz";
    private const string Level = "eaf5520e-fe77-424f-a32b-08942b1f35f5";

    /// <summary>Time is advanced by hand here, and what comes only for some seconds should stay for a look.</summary>
    private readonly Town town = new(new LocalBackendOptions { Settings = new BackendSettings { HasResidents = true, GamePace = 1 / Town.UsualPace } });

    public void Dispose() => town.Dispose();

    /// <summary>
    /// Follows one player from the world map to the payment: what a question closes or holds back,
    /// three paid rounds, the results, and the start of the next game, which must come out right
    /// although her program hangs for a moment.
    /// </summary>
    [Fact]
    public void Somebody_who_is_alone_plays_a_whole_game_against_residents_and_is_paid()
    {
        var anna = town.Registered("Anna");
        var coins = anna.Ask(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft));

        anna.Clicks("World Map").Clicks("Mini-games").Clicks("Breakfast Quiz").Sees("Waiting for more players …").Sees("MimiMiau").Sees("SirLasse").Sees("VIP shop").Clicks("Chat history").Sees("It is still quiet here");
        anna.Clicks("Profile").Finds(() => App.Scenes.Find<ProfilePopup>() is not null, "her profile");
        anna.Finds(() => App.Scenes.Find<ChallengeUI>() is { Visible: true }).Finds(() => App.Scenes.Find<ProfilePopup>() is null, "the question without her profile");
        var (x, y) = anna.Ask(PlaceOnTheStage);
        anna.ClicksAt(x, y).Clicks(Answer).Types("I know it all", into: "Say something nice").Presses(Key.Enter).Sees("I know it all");
        // The half second gives a profile time to open. Without it the check could pass before the
        // click had any effect.
        anna.Clicks("Avatar").Waits(0.5).Finds(() => App.Scenes.Find<ProfilePopup>() is null).Shows("quiz-answered");

        // Whoever has read something bad can block its author as soon as the answer is shown.
        anna.Until(() => Hurry(anna, () => !MiniGameHelper.IsAsking) ? null : "sees no answer");
        anna.Clicks("Avatar").Finds(() => App.Scenes.Find<ProfilePopup>() is not null, "a profile between two questions").Clicks("Chat history");

        // The bar with the level is hidden during a question.
        town.Backend.Reward(anna.ProfileId, fame: 450);
        // A pass waits for the reward to come and then to go. Without the second wait the next
        // pass would find the same reward still open and count one round twice.
        for (var round = 1; round <= 3; round++)
        {
            anna.Until(() => Hurry(anna, () => App.Scenes.Find<ClaimRewardUI>() is { Visible: true }) ? null : "was not paid for the round");
            anna.Sees("Your round").DoesNotSee("VIP shop").Finds(() => App.Scenes.Find<MainUiTop>()!.Part<TextUI>(Level).GetText() == "2", "the new level").Shows("quiz-reward");
            anna.Until(() => Hurry(anna, () => App.Scenes.Find<ClaimRewardUI>() is not { Visible: true }) ? null : "still sees what the round has brought");
        }

        anna.Until(() => Hurry(anna, () => App.Scenes.Find<GameResultUI>() is { Visible: true }) ? null : "sees no results");
        anna.Sees("Next game in").Sees("1st").Shows("quiz-results").SeesNothingCutOff().Finds(() => App.Events.FindWayOut() is { SceneObject.Name: "Leave the results" }).ResizesTheWindow(540, 960).Shows("quiz-results-high").ResizesTheWindow(1280, 720);

        anna.Clicks("Continue").Sees("Waiting for more players …").Sees("Round 1");
        HearsNothingUntilTheQuestionIsOpen(anna);
        anna.Waits(1).DoesNotSee("1st");
        Assert.True(anna.Ask(() => App.Scenes.Find<ChallengeUI>() is { Visible: true, AnswerButtons: [{ Visible: true, IsInteractable: true }, ..] }));
        anna.Clicks("Leave the quiz").StandsIn().Sees("Say something nice");
        Assert.True(anna.Ask(() => DataModels.Get<Wallet>().GetAmount(Currencies.Soft)) > coins);
    }

    [Fact]
    public void A_friend_comes_to_the_same_stage_and_finds_his_place_again_when_his_line_breaks()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny", onPhone: true));
        town.Backend.Befriend(anna.ProfileId, benny.ProfileId);
        for (var game = 0; game < 8; game++)
            town.Backend.PlayGame(benny.ProfileId);
        anna.Clicks("World Map").Clicks("Mini-games").Clicks("Breakfast Quiz").Sees("Waiting for more players …").Clicks("Friend on the bar").Shows("quiz-invite").Clicks("Invite");
        benny.Finds(() => Controllers.Get<Zephra.Social.ActivityBarController>().ActivityBarItemModels.Values.Any(friend => friend.GetActivityType().Length > 0)).Clicks("Friend on the bar").Sees("Come and join me").Sees("Breakfast Quiz").Shows("quiz-invitation").Clicks("Let's go!").Sees("Anna");
        anna.Sees("Benny");

        // Without a session nothing is sent, and the wait for the new name below is what fails.
        // The old password is handed over as the new one too, so it stays as it is.
        anna.Does(() => DataModels.Get<UserSession>() is { Login: { } login, Profile: { } profile }
            ? new UpdateLoginRequest(login.Id, profile.Id, "Annabel", isGuest: false, login.Password, login.Password).Send(default)
            : Task.CompletedTask);
        benny.Sees("Annabel");

        benny.Clicks("Chat history").Sees("It is still quiet here");
        benny.ExpectsErrors("socket").Until(() => Hurry(benny, () => App.Scenes.Find<ChallengeUI>() is { Visible: true }) ? null : "sees no question");
        anna.Types("Is it the egg?", into: "Say something nice").Presses(Key.Enter);
        benny.DoesNotSee("It is still quiet here").Sees("Is it the egg?").Shows("quiz-talk").Clicks(Answer);
        // His place counts as found once a stage other than the former one is there, so the stage
        // he lost cannot pass for it.
        benny.FindsHisPlaceAfter(() => town.Backend.DropSockets(benny.ProfileId));
        anna.Sees("Benny");
        benny.Sees("Anna").DoesNotSee("Do you want to come back?").Shows("quiz-back");

        benny.Until(() => Hurry(benny, () => App.Scenes.Find<ClaimRewardUI>() is { Visible: true }) ? null : "does not see the end of the round").Sees("There are new ones");
        anna.Types("I was so sure that it was the egg, and then it was the toaster all along!", into: "Say something nice").Presses(Key.Enter).Waits(1.5).Picture("quiz-long-line");
        benny.Picture("quiz-day-paid");
        benny.Clicks("Leave the quiz").StandsIn();
        anna.DoesNotSee("Benny");
    }

    [Fact]
    public void A_stage_gives_way_to_the_next_one_and_comes_back_after_an_outage()
    {
        var anna = town.Anybody("Anna").ExpectsErrors("");
        // She only points here, so that the line can break right before the click.
        anna.Clicks("World Map").Clicks("Mini-games").PointsAt("Breakfast Quiz");

        // Her line breaks as she chooses the game. The way back to the room must not take her place on the stage.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(0.7));
        town.Backend.DropSockets(anna.ProfileId);
        // Answers take 0.7 seconds now, so joining the game and the way back to the room can
        // overlap. Six seconds let both end before the delay is lifted.
        anna.Click().Waits(6);
        town.Backend.AnswerAfter(TimeSpan.Zero);
        anna.Sees("Waiting for more players …").DoesNotSee("OK");

        // No way to earn something gives up the game.
        anna.Clicks("Open HowToEarnFame Button").Sees("Go shopping").Shows("quiz-how-to-earn");
        // Whole texts are compared, so "Go shopping" does not count as a "Go".
        Assert.Single(anna.Texts, text => text == "Go");
        anna.Clicks("close").DoesNotSee("Go shopping").Does(() => ServiceLocator.GetInstance<IMiniGameManager>().JoinGame(MiniGameType.Quiz, default)).Sees("Waiting for more players …").Waits(3).DoesNotSee("No connection").DoesNotSee("Are you still there?");

        town.StopBackend();
        anna.Sees("No connection").DoesNotSee("Something went wrong").Sees("Leave").Shows("quiz-no-line");
        // Starting the backend is itself the event between the two looks at the stage: the former
        // one is noted while the backend is still down, and another has to replace it.
        anna.FindsHisPlaceAfter(town.StartBackend).Sees("Waiting for more players …").DoesNotSee("No connection").DoesNothing();

        // Sent away for doing nothing, she is asked as in a room.
        town.Backend.AdvanceClock(TimeSpan.FromMinutes(30));
        anna.Sees("Are you still there?").Waits(0.5);
        town.Backend.AdvanceClock(TimeSpan.FromMinutes(2));
        anna.Sees("We lost sight of you").Shows("quiz-idle").Clicks("Stay").DoesNotSee("We lost sight of you");

        // The wheel that turns until she is back comes a moment later. It would cover the button between press and release.
        anna.Waits(1).Clicks("Leave the quiz").StandsIn();
    }

    [Fact]
    public void Who_leaves_a_stage_without_a_line_comes_back_to_the_room_before_it()
    {
        var anna = town.Anybody("Anna").ExpectsErrors("").Does(() => ChatRoomManager.Instance.Visit("basic_beach")).StandsIn("basic_beach").Clicks("World Map").Clicks("Mini-games").Clicks("Breakfast Quiz").Sees("Waiting for more players …");
        town.StopBackend();
        anna.Sees("No connection").Clicks("Leave").Clicks("Try again").Waits(1).Sees("Code: 3812");

        town.StartBackend();
        // The first "Try again" met a stopped backend; this one comes after the start and has to
        // lead to the beach, the room she visited before the quiz.
        anna.Waits(8).Clicks("Try again").DoesNotSee("Something went wrong").StandsIn("basic_beach");
    }

    /// <summary>Holds up the player's program from the beginning of a round until its first question can be answered.</summary>
    private void HearsNothingUntilTheQuestionIsOpen(Player player)
    {
        // Ask runs the function inside the player's program, which is held up while it sleeps. The
        // call has a thread of its own, because it returns only with the answer and the clock must
        // move on meanwhile.
        var stall = new Thread(() => player.Ask(() =>
        {
            Thread.Sleep(1500);
            return true;
        }));
        stall.Start();
        Thread.Sleep(300);
        // Six steps of 1.5 seconds let 9 seconds pass at the backend. Together with the 300
        // milliseconds before, they take about 0.9 seconds here, which fits into the stall of 1.5.
        for (var step = 0; step < 6; step++)
        {
            town.Backend.AdvanceClock(TimeSpan.FromSeconds(1.5));
            Thread.Sleep(100);
        }

        stall.Join();
    }

    /// <summary>
    /// Finds where a click meets the player's own podium: the middle of its collider, seen through
    /// the camera of the podium's scene. It runs inside her program, through Ask, and throws if no
    /// podium carries her profile.
    /// </summary>
    private static (float X, float Y) PlaceOnTheStage()
    {
        var podium = App.Scenes.FindAll<Podium>().First(podium => podium.GetProfile()?.Id == Current.Profile?.Id);
        var camera = App.Stage.Cameras.First(camera => camera.SceneObject.Scene == podium.SceneObject.Scene);
        var place = ScreenPoint.FromWorld(podium.GetInChildren<BoxCollider>()!.Bounds.Center, camera);
        // The ray must meet the podium or a child of it; if something else stands in front, this
        // throws and nothing is clicked. The height is turned over for the click: in a window 720
        // high, 200 becomes 520.
        return App.Physics.RayCast(camera.ScreenRay(place), out var hit) && hit.Collider.Transform.IsChildOf(podium.Transform)
            ? (place.X, App.Screen.Height - place.Y)
            : throw new InvalidOperationException("A click there would not meet the podium.");
    }

    /// <summary>Lets the backend's time pass until then, and answers now and then.</summary>
    private bool Hurry(Player player, Func<bool> isThere)
    {
        // Looks first, so what is there already costs no time. Otherwise one step is made and the
        // caller has to ask again: for something 12 seconds away, eight calls give false and the
        // ninth gives true.
        if (player.Ask(isThere))
            return true;

        town.Backend.AdvanceClock(TimeSpan.FromSeconds(1.5));
        player.Does(() =>
        {
            // Picks the first answer directly, without a click on the screen. When no question
            // with buttons is there, the step passes without an answer.
            if (App.Scenes.Find<ChallengeUI>() is { AnswerButtons.Count: > 0 } question)
                question.AnswerButtonClicked(0);
            return Task.CompletedTask;
        });
        return false;
    }
}
