/*
 * Plays the way from the first start to an avatar in the room, and the ways back to it after a
 * failure, an outage or a game that ended too soon. Most plays follow one pattern: read the outfit
 * as text while the avatar is on the screen, let something go wrong or restart, then compare it
 * with what is worn or saved afterwards. The town's backend is the shared state, and failures are
 * queued on it before the click that should meet them. OutfitOf reads the avatar on the screen and
 * SavedOutfitOf the stored one; both go through Describe, so their results can be compared.
 */
using System.Runtime.CompilerServices;
using Engine;
using Engine.Input;
using Engine.Testing;
using Engine.Text;
using LocalBackend;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Rooms;
using Vyx2.Startup;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;

namespace Plays.Account;

public sealed class SignUpPlays : IDisposable
{
    /// <summary>
    /// A town for each test, as xUnit builds the class anew for each one, and for both rows of the
    /// theory.
    /// </summary>
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    /// <summary>
    /// The same play runs in two shapes of screen. The shape goes into the names of the pictures,
    /// so that the second run doesn't overwrite those of the first.
    /// </summary>
    [Theory]
    [InlineData(false, "wide")]
    [InlineData(true, "phone")]
    public void A_new_player_chooses_an_avatar_dresses_it_takes_a_name_and_is_known_at_the_next_start(bool onPhone, string shape)
    {
        var mia = town.Newcomer("Mia Moon", onPhone);

        mia.Finds(() => Engine.App.Lifecycle.IsReady).Sees("Who do you want to be?").Sees("Log in").Shows($"stage-{shape}");
        mia.Clicks("Boy").Sees("Dress up!").DoesNotSee("Log in");
        // Read before the dice are thrown, because the change can be seen only by comparison.
        var eyes = EyeColourOf(mia);
        mia.Clicks("Dice").Until(() => EyeColourOf(mia) == eyes ? "has the eyes of the last outfit" : null);
        mia.Clicks("Back").Sees("Log in").Clicks("Girl").Sees("Dress up!");
        var outfit = OutfitOf(mia);
        mia.Clicks("Dice").Until(() => OutfitOf(mia) == outfit ? "wears the same" : null).Shows($"dressing-{shape}");
        // She began with the boy and went back, so none of his clothes may have stayed on the
        // girl.
        Assert.DoesNotContain("boy_", OutfitOf(mia));

        mia.Clicks("Next").Clicks("back").Sees("Dress up!").Clicks("Next").Types("Mia Moon", into: "name").Shows($"naming-{shape}");
        // Read again after the dice and the way back from the naming screen. This is the outfit
        // that has to be there after the restart.
        outfit = OutfitOf(mia);
        // A double click must still lead to one avatar and its welcome.
        mia.DoubleClicks("That's me!").Sees("Welcome to town,\nMia Moon!").Picture($"welcome-{shape}");
        mia.StandsIn();

        mia.Restarts().StandsIn().Sees("Mia Moon");
        Assert.Equal(outfit, SavedOutfitOf(mia));
    }

    [Fact]
    public void A_name_that_cannot_be_had_is_explained_and_others_are_offered()
    {
        // Anna signs up and leaves, so that her name is taken when Ben tries it later.
        town.Newcomer("Anna").SignsUp().ClosesTheGame();
        var ben = town.Newcomer("Ben").Clicks("Boy").Clicks("Next");

        ben.Types("Ben", into: "name").Presses(Key.Enter).Sees("too short").Clicks("refused name");
        // The digits are added to the Ben that is still in the field. Ben1234 has four and passes,
        // the 5 would make five and is refused, and a click on the refusal leaves Ben1234.
        ben.Types("1234").Types("5").Sees("4 digits at most").Shows("name-digits").Clicks("refused name").Sees("Ben1234").DoesNotSee("Ben12345");
        ben.Types("Ben!", into: "name").Sees("letters, digits, spaces").Clicks("refused name");
        // Two spaces between the words are accepted as typed and bring no complaint.
        ben.Types("Big  Ben", into: "name").Finds(() => Reads("Big  Ben")).DoesNotSee("Only one space");
        ben.Types("QueenOfTheCats", into: "name").Sees("Three are enough").Shows("name-too-many-words").Clicks("refused name");
        ben.Clicks("invent a name").DoesNotSee("Ben1234");

        // On a slow line the next idea comes only when he has one himself.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(1));
        // The idea is asked for first and arrives a second later, when Anna is already in the
        // field. Waiting until no request is under way makes sure that it has come before the name
        // is confirmed.
        ben.Clicks("invent a name").Types("Anna", into: "name").Finds(() => !HttpRequest.IsAnyUnderWay);
        town.Backend.AnswerAfter(TimeSpan.Zero);
        // That Anna is refused as taken proves that the late idea didn't replace what he typed. He
        // then takes the second suggestion.
        ben.Presses(Key.Enter).Sees("already has this name").Shows("name-taken").Clicks("other names").Clicks("suggestion", skip: 1);

        ben.Clicks("That's me!").Finds(() => MyProfile.Instance.HasAttributes && Current.Profile!.Name != "Anna");
    }

    [Fact]
    public void A_flag_chooses_language_and_country_which_come_back_with_the_player_and_a_sign_up_that_fails_can_be_tried_again()
    {
        var lena = town.Newcomer("Lena").ExpectsErrors("CreateLoginAndProfileRequestWithRecaptcha", "HandleCreateLoginFailed", "GetTokenRequest", "could not sign in");

        lena.Clicks("flag").Sees("New Zealand").Shows("countries").Clicks("Germany").Sees("Wer möchtest du sein?").Shows("stage-german");
        lena.Clicks("Mädchen").Shows("dressing-german").Clicks("Weiter");
        lena.Types("Jördis", into: "name");
        // The first failure hits the creation of the login. The name must still be in the field
        // afterwards.
        town.Backend.FailOnce("edgelogins", 400);
        lena.Clicks("Das bin ich!").Clicks("OK").Sees("Jördis").Shows("naming-german").Clicks("back").Sees("Mach dich schick!");

        // The second failure comes one step later, at the signing in. Trying again with the same
        // name must still succeed, and the country of the flag stands before it: DE|Jördis.
        town.Backend.FailOnce("/token", 400);
        lena.Clicks("Weiter").Clicks("Das bin ich!").Clicks("OK").Clicks("Das bin ich!").Finds(() => MyProfile.Instance.HasAttributes && Current.Login!.LoginName == "DE|Jördis");

        // Language and country are both changed behind her back, so that German at the end can
        // have come from her own entry in the list.
        lena.Sees("Registrier dich, um zu chatten").Does(LeavesTheListToAnEnglishChild).Sees("Who wants to play?").Does(KnowsADane);

        // On a slow line she waits for the clothes, and can't begin to log in while they come.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(2));
        // Catches the moment in between: Log in has already gone and the clothes aren't there yet.
        // With quick answers it would be over before it could be seen.
        lena.Clicks("Somebody else").Clicks("Girl").Finds(() => !Reads("Log in") && !Reads("Dress up!"), "that only the clothes are missing");
        town.Backend.AnswerAfter(TimeSpan.Zero);
        lena.Sees("Dress up!").Clicks("Back").Sees("back to the players").Shows("stage-after-others").Sees("Who do you want to be?");
        // Her entry in the list brings the German text back, though English was loaded last.
        lena.Clicks("back to the players").Clicks("Jördis").Sees("Registrier dich, um zu chatten");
    }

    [Fact]
    public void A_choice_that_the_backend_does_not_answer_can_be_made_again()
    {
        // The clothes are asked for ahead twice, at the start and on the stage.
        for (var question = 0; question < 3; question++)
            town.Backend.FailOnce("/shops/shop_vyx2_avatarcreator", 400);
        // Three failures are waiting before she starts. The two early requests use up two and her
        // first click the third, so her second click gets the clothes.
        var ida = town.Newcomer("Ida").ExpectsErrors("shop_vyx2_avatarcreator", "could not be loaded ahead", "could not be shown");

        // The half second lets the early requests meet their failures before she clicks.
        ida.Finds(() => Engine.App.Lifecycle.IsReady).Waits(0.5).Clicks("Girl").Sees("Something went wrong").Clicks("OK");

        ida.Clicks("Girl").Sees("Dress up!");
    }

    [Fact]
    public async Task A_guest_comes_in_again_after_a_day_on_which_the_backend_had_somebody_elses_data()
    {
        var greta = town.Newcomer("Greta").SignsUp().StandsIn().ClosesTheGame().ExpectsErrors("");
        // The port has to be free before the other server can take it. That one listens at the
        // same address but knows none of the town's players.
        town.StopBackend();
        var wrong = await LocalBackendServer.StartAsync(new LocalBackendOptions { Port = new Uri(town.Address).Port });

        // She is refused at the start and again from the list, and neither may make the game
        // forget her login.
        greta.StartsTheGame().Sees("doesn't know this avatar").Shows("unknown-guest").Clicks("OK").Sees("Hello again!").Clicks("login").Sees("doesn't know this avatar").Clicks("OK");
        greta.Clicks("Somebody else").Clicks("Log in").Clicks("Next").Types("a guess", into: "password").Presses(Key.Enter).Sees("do not belong together").ClosesTheGame();
        // Has to be over before the town starts again, since both use the same port.
        await wrong.DisposeAsync();
        town.StartBackend();

        // No name and no password is given here, so what let her in was kept through all the
        // refusals.
        greta.StartsTheGame().StandsIn();
        Assert.Equal("Greta", greta.Ask(() => Current.Profile!.Name));
    }

    [Fact]
    public void A_guest_who_starts_during_an_outage_comes_in_as_himself_once_it_is_over()
    {
        var greta = town.Newcomer("Greta").SignsUp().StandsIn();
        // German is loaded so that the report of the outage can be seen to use the player's
        // language.
        greta.Does(() => SpeakGerman()).Sees("Registrier dich, um zu chatten").ClosesTheGame().ExpectsErrors("");

        town.StopBackend();
        // Remembers which failure text is on the screen, because the next one reads the same and
        // couldn't be told apart by its words.
        var failure = greta.StartsTheGame().Sees("antwortet niemand").Shows("outage").Ask(FailureOnScreen);
        greta.Clicks("Noch einmal").Finds(() => FailureOnScreen() is { } another && another != failure, "that it has failed again");
        town.StartBackend();
        // The backend answers again but refuses tokens, which is another failure than the silence
        // before. Eight are queued so that a few repeated requests don't get through.
        for (var attempt = 0; attempt < 8; attempt++)
            town.Backend.FailOnce("/token");
        greta.Clicks("Noch einmal").Sees("Something went wrong").Clicks("OK").Shows("outage-history");

        // She types nothing after the question for the name and goes on with Next, and still has
        // to come in as Greta.
        greta.Clicks("Somebody else").Clicks("Log in").Sees("What is your avatar called").Clicks("Next");

        greta.StandsIn();
        Assert.Equal("Greta", greta.Ask(() => Current.Profile!.Name));
    }

    [Fact]
    public void Whoever_closes_the_game_right_after_his_name_comes_back_as_the_avatar_that_he_has_made()
    {
        var eve = town.Newcomer("Evelina");
        eve.Clicks("Girl").Clicks("Next").Types("Evelina", into: "name").Waits(0.5);
        // Read before the name is confirmed, because the restart may come before anything has been
        // saved.
        var outfit = OutfitOf(eve);

        // A busy machine may not have saved his avatar when the game ends. Then he finds it again, and goes on from there.
        eve.ExpectsErrors("attributesNotFound").Clicks("That's me!").Restarts().Finds(() => CurrentMultiplayerChatRoom.Value is { IsActive: true } || Reads("Dress up!"));
        if (eve.Ask(() => Reads("Dress up!")))
            eve.Clicks("Next");
        eve.StandsIn();

        // Holds for both outcomes above, whether the avatar had been saved in time or was
        // confirmed again.
        Assert.Equal(outfit, SavedOutfitOf(eve));
    }

    [Fact]
    public void Whose_game_ended_before_his_avatar_was_saved_finds_it_again_as_he_has_made_it()
    {
        var finn = town.Newcomer("Finnegan").Clicks("Boy").Clicks("Next").Types("Finnegan", into: "name").Waits(0.5);
        var outfit = OutfitOf(finn);
        // Makes the saving of the avatar fail and leaves the login alone, so that he ends up with
        // an account and no avatar.
        town.Backend.Fail("/avatars");

        finn.ExpectsErrors("vatar", "attributesNotFound").Clicks("That's me!").Sees("Something went wrong").Restarts().Sees("Dress up!").Shows("first-look-again");
        Assert.Equal(outfit, OutfitOf(finn));

        finn.Clicks("Next").StandsIn();
        Assert.Equal(outfit, SavedOutfitOf(finn));
        // Once the avatar is saved, the look that was put aside has to be gone. The asterisk also
        // finds files whose names go on after FirstLook.
        Assert.Empty(finn.Ask(() => Directory.GetFiles(Path.GetDirectoryName(Managers.LocalStorageManager.GetPathByDevice("FirstLook"))!, "FirstLook*")));
    }

    [Fact]
    public void Who_has_no_avatar_yet_lets_others_play_on_his_machine_and_finds_his_own_look_again()
    {
        // Three players share this machine: Robinella has an avatar, Brunello and Carolina each
        // get an account and a look that couldn't be saved.
        var machine = town.Registered("Robinella").ExpectsErrors("vatar", "attributesNotFound");
        machine.Clicks("Profile").Clicks("Edit stage").Clicks("tag_emote").LogsOut().Clicks("Somebody else");
        town.Backend.Fail("/avatars");
        // The look is kept for the end of the play, after two others have been here.
        var boy = NamesHimself(machine, "Boy", "Brunello");
        machine.Sees("Something went wrong").Restarts().Sees("Dress up!").Clicks("Back").Sees("Welcome, Brunello!");

        // Restarting at the list must not lead back to Brunello, and whoever begins anew must not
        // be greeted by his name.
        machine.Clicks("Log in").Sees("Who wants to play?").Shows("somebody-else").Restarts().Sees("Who wants to play?").Clicks("Somebody else").Sees("Who do you want to be?").DoesNotSee("Welcome, Brunello!");
        town.Backend.Fail("/avatars");
        var girl = NamesHimself(machine, "Girl", "Carolina");
        machine.Sees("Something went wrong").Restarts().Sees("Dress up!");
        // With two unfinished looks on the machine, the restart has to bring the one of the player
        // who was here last.
        Assert.Equal(girl, OutfitOf(machine));

        // Somebody with a finished avatar plays in between, which must not disturb the looks that
        // are still waiting.
        machine.Clicks("Back").Clicks("Log in").Clicks("Robinella").GivesPassword().StandsIn().Sees("Say something nice");
        machine.LogsOut().Clicks("Brunello");
        // Looks once and doesn't wait: the splash screen has to be there straight after the click,
        // to cover the stage until it is known whose look belongs on it.
        Assert.True(machine.Ask(() => App.Scenes.FindAll<SplashScreenTemplateView>().Any()), "While he is signed in, a new avatar could be begun.");
        machine.Sees("Dress up!");
        Assert.Equal(boy, OutfitOf(machine));
    }

    [Fact]
    public void A_player_who_has_an_account_but_no_avatar_is_greeted_and_not_asked_for_a_name()
    {
        // The account is made through the login service without the stage, which leaves it with a
        // name and a password but no avatar.
        var olga = town.Newcomer("Olga").ExpectsErrors("attributesNotFound").Sees("Log in").Does(() =>
            Services.LoginService.CreateLoginAndProfileWithRecaptcha("Olga", isGuest: false, Player.Password, "en-US", "").TrySend(default));

        olga.Clicks("Log in").LogsIn("Olga").Sees("Welcome, Olga!").Shows("welcome-sign");

        // Next leads from the clothes straight into the room. If the game asked for a name here,
        // she would not arrive.
        olga.Clicks("Girl").Clicks("Next").StandsIn();
    }

    /// <summary>Another number for each failure; the time between two may be too short to be seen.</summary>
    private static int? FailureOnScreen() => App.Scenes.Find<StartFailureText>() is { } text ? RuntimeHelpers.GetHashCode(text) : null;

    /// <summary>
    /// The login stays on the machine, so that Jördis can be chosen from the list later.
    /// </summary>
    private static Task LeavesTheListToAnEnglishChild()
    {
        EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
        Managers.LocalizationManager.LoadLanguage("en_us");
        return Task.CompletedTask;
    }

    /// <summary>
    /// Without a refresh token the entry is just a name in the list, with another country before it
    /// than Jördis has.
    /// </summary>
    private static Task KnowsADane()
    {
        DataModels.Get<LoginHistoryDataModel>().AddOrUpdateLogin(new Login { Id = "dane", LoginName = "DK|Anna" }, refreshToken: null);
        return Task.CompletedTask;
    }

    private static Task SpeakGerman()
    {
        Managers.LocalizationManager.LoadLanguage("de_de");
        return Task.CompletedTask;
    }

    /// <summary>From the stage until the player has confirmed his name. Gives what his avatar wears.</summary>
    private static string NamesHimself(Player player, string avatar, string name)
    {
        player.Clicks(avatar).Clicks("Next").Types(name, into: "name").Waits(0.5);
        var outfit = OutfitOf(player);
        player.Clicks("That's me!");
        return outfit;
    }

    /// <summary>
    /// The whole text has to match and be visible, so a longer sentence with the same words doesn't
    /// count, nor does a text that is hidden.
    /// </summary>
    private static bool Reads(string words) => App.Scenes.FindAll<TextGraphic>().Any(text => Eye.WordsOf(text) == words && Eye.Sees(text));

    /// <summary>
    /// An avatar has to be on the stage or in the room, since Active is taken without a check for
    /// null.
    /// </summary>
    private static string OutfitOf(Player player) => player.Ask(() => Describe(VyxAvatarModel.Active!));

    /// <summary>
    /// Loads the avatar anew by the profile's id instead of asking for the active one, so it shows
    /// what was saved. The player has to be signed in by then.
    /// </summary>
    private static string SavedOutfitOf(Player player) =>
        player.Ask(async () => Describe((await AvatarModelHelper.LoadModelFromProfileId(Current.Profile!.Id!, default))!)).Result;

    /// <summary>
    /// Takes the first colour of the first item that counts as eyes. Describe leaves colours out,
    /// so a change of the eyes has to be asked for here.
    /// </summary>
    private static string EyeColourOf(Player player) =>
        player.Ask(() => VyxAvatarModel.Active!.GetAllItems().First(item => item is IVyxAvatarEyesItem).Colors[0].ToString());

    /// <summary>
    /// Sorted, so that the same clothes give the same text in whatever order they were put on: b, a
    /// and a, b both become "a b".
    /// </summary>
    private static string Describe(VyxAvatarModel avatar) => string.Join(' ', avatar.GetAllItems().Select(item => item.ItemId).Order());
}
