/*
 * Plays what happens between being a guest and owning a registered avatar: registering as an adult
 * or through a parent, logging out, giving an avatar up, and recovering from failed steps. The
 * plays run against one town per test, whose backend they make fail, stop or jump in time.
 * WantsToLogOut and AsksToRegister publish events inside the player's program to reach a panel by
 * the shortest way, and the rest is done by clicks and typing. MayChat is the measure of whether a
 * registration has taken effect, so it is asked before and after the decisive step.
 */
using Engine;
using Engine.Input;
using Vyx2.Social;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;

namespace Plays.Account;

public sealed class RegistrationPlays : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so names, mails and failures of one
    /// play don't reach the next. Dispose ends the town.
    /// </summary>
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_guest_registers_on_her_way_out_under_a_new_name_and_comes_back_with_her_password()
    {
        // Anna has to stand in the room before Benny can see her. He keeps her profile open during
        // her registration, so that the new name can be watched arriving there.
        var (anna, benny) = (Guest("Anna"), town.Registered("Benny").Sees("Anna"));
        benny.OpensProfileOf(anna.ProfileId);

        WantsToLogOut(anna).Sees("Keep your avatar!").Shows("invitation").Clicks("Register now").Clicks("Earlier").Clicks("Earlier").Shows("year").Clicks("Next");
        anna.Clicks("change name").Types("Anna!", into: "name").Sees("letters, digits, spaces").SeesNothingCutOff().Shows("refused-letter").Clicks("refused name");
        anna.Types("Annabel", into: "name").Shows("new-name").Presses(Key.Enter).Sees("type it twice").Sees("Annabel");
        // Each password breaks one rule: Annabel1 has a number but holds the new name, and
        // football has no number.
        anna.ChoosesPassword("Annabel1").Sees("It can't have the avatar's name in it.").Types("football").Presses(Key.Enter).Presses(Key.Enter).Sees("It still needs a number.").Shows("weak-password");
        // The two entries differ in the case of one letter, which is enough to be refused.
        anna.Types("otter42").Presses(Key.Tab).Types("Otter42").Presses(Key.Enter).Sees("are not the same");
        anna.Types("otter42").Presses(Key.Enter).Clicks("Terms and conditions");
        Assert.Contains("/hc/", Assert.Single(anna.OpenedPages));
        // A name and a password don't open the chat yet; the terms have still to be accepted.
        Assert.False(MayChat(anna));

        anna.Clicks("Accept").Sees("Do you want to log out?");
        // The popup has been open since before the change, so it must take the new name without
        // being opened again.
        benny.Finds(() => ProfilePopup.Instance!.ProfileNameText.Text == "Annabel").Clicks("Close profile").Sees("Annabel");
        Assert.True(MayChat(anna));

        anna.Clicks("Yes").Sees("Hello again!").Sees("Annabel").Shows("history").Clicks("login").DoesNotSee("What is your avatar called");
        anna.Types("otter43", into: "password").Shows("login-password").Clicks("Play!").Sees("not the right password").Clicks("OK");
        anna.GivesPassword().StandsIn().Types("Hello", into: "Say something nice").Presses(Key.Enter).Sees("Hello");
        // The beginning otter4 covers both the right password otter42 and the slip otter43.
        Assert.DoesNotContain(anna.Log, line => line.Contains("otter4"));
    }

    [Fact]
    public void A_child_waits_for_his_parents_and_may_correct_their_address()
    {
        var ben = Guest("Benny", onPhone: true);

        // A grown-up has answered for him before.
        WantsToLogOut(ben).Sees("Your parents' yes can wait").DoesNotSee("Make friends").DoesNotSee("100 coins").Shows("invitation-logout").Clicks("Register now").Clicks("Earlier").Clicks("Next").Sees("type it twice").Clicks("close").Clicks("No");
        // The year is reckoned from today so that he stays a child whenever the test runs: in 2030
        // he would pick 2022 and be seven or eight.
        WantsToLogOut(ben.Clicks("Blocker")).Clicks("Register now").Sees("In which year").Shows("year-known").Clicks($"{DateTime.Now.Year - 8}").Clicks("Next");
        ben.Clicks("March").Clicks("May").Shows("month").Clicks("Next").ChoosesPassword(Player.Password);
        ben.Sees("has to say yes").Types("mum@example").Presses(Key.Enter).Types(".com").Shows("parent").Clicks("Send").Sees("opens here on this computer").Shows("mail-sent").Clicks("OK");

        // An unfinished correction is refused, and undo then brings back the address that was
        // sent, not the broken dad@.
        AsksToRegister(ben).Sees("still waiting").Sees("mum@example.com").Types("dad@", into: "address").ClicksAt(270, 450).Sees("Something is missing here").Shows("waiting");
        ben.Clicks("undo_button").Sees("mum@example.com").Types("dad@example.com", into: "address").Clicks("Send").Sees("opens here on this computer").Clicks("OK");

        // The restart shows that the corrected address and the waiting outlive the program.
        AsksToRegister(ben.Restarts().StandsIn()).Sees("still waiting").Sees("dad@example.com").Clicks("Send again").Sees("opens here on this computer").Clicks("OK");
        // One mail for the first address, one for the correction and one for sending again. The
        // refused dad@ has caused none.
        Assert.Equal(["mum@example.com", "dad@example.com", "dad@example.com"], town.Backend.Mails.Select(mail => mail.To));
        Assert.False(MayChat(ben));

        // The gift is laid out before the parents agree, so that it is there when he is welcomed.
        // The 600 coins at the end include its 100.
        town.Backend.AddCollect(ben.ProfileId, "welcome_gift_collects", coins: 100);
        town.Backend.AcceptTermsAsParent(ben.ProfileId);
        ben.Sees("Your parents said yes!").Shows("parents-yes").Clicks("OK").Sees("Welcome!").Clicks("Claim").Owns(600, fame: 0);
        Assert.True(MayChat(ben));
    }

    [Fact]
    public void A_child_whose_line_was_down_when_his_parents_agreed_may_chat_once_it_is_back()
    {
        var ben = Guest("Benny");
        AsksToRegister(ben).Clicks($"{DateTime.Now.Year - 8}").Clicks("Next").Clicks("May").Clicks("Next").ChoosesPassword(Player.Password);
        ben.Sees("has to say yes").Types("mum@example.com").Presses(Key.Enter).Sees("opens here on this computer").Clicks("OK");
        Assert.False(MayChat(ben));

        // The connection is cut before the consent is given, so he can't hear of it at that
        // moment. If these two lines changed places, the play would no longer test the return of
        // the line.
        town.Backend.DropSockets(ben.ProfileId);
        town.Backend.AcceptTermsAsParent(ben.ProfileId);

        // Until asks again for as long as it gets a text back, and null ends the waiting.
        ben.Until(() => MayChat(ben) ? null : "may not chat");
    }

    [Fact]
    public void A_guest_is_warned_before_he_gives_up_his_avatar_and_the_next_one_begins_afresh()
    {
        var eve = Guest("Evelyn");
        // Kept now, because ProfileId is used further down for the avatar that follows.
        var former = eve.ProfileId;
        // Puts a file into the former avatar's folder, so that its removal is tested on a folder
        // with something in it.
        eve.Does(async () => Managers.LocalStorageManager.SaveForProfile([1], "a page that was put aside", former));

        // The first way out keeps the avatar, and login brings her back without a password. The
        // second, through Yes, gives it up.
        WantsToLogOut(eve).Clicks("close").Sees("gone for good").Shows("guest-logout").Clicks("Somebody else wants to play").Sees("Hello again!").Clicks("login").StandsIn();
        WantsToLogOut(eve).Clicks("close").Sees("gone for good").Clicks("Yes").Sees("Who do you want to be?").DoesNotSee("Say something nice");

        // Until the former avatar has gone, it keeps its name.
        eve.Finds(() => !Directory.Exists(App.DataFolder.PathOf($"profiles/{former}")) && !HttpRequest.IsAnyUnderWay);
        eve.Clicks("Girl").Clicks("Next").Sees("Avatar name").Types("Evelyn").Presses(Key.Enter).Sees("Evelyn!").StandsIn();

        // What remains after taking away the items she owns would be clothes left over from the
        // former avatar.
        Assert.Empty(eve.StoredOutfitOf(eve).Except(town.Backend.ItemsOf(eve.ProfileId)));
        // Asked a second time because the new avatar's start could have written the folder anew.
        Assert.False(eve.Ask(() => Directory.Exists(App.DataFolder.PathOf($"profiles/{former}"))));
    }

    [Fact]
    public void Whoever_closes_a_panel_on_his_way_out_is_asked_at_once_and_not_later_out_of_nowhere()
    {
        var fred = Guest("Frederik");

        // Here he was on his way out, so closing the panel leads straight to the warning.
        WantsToLogOut(fred).Clicks("Register now").Clicks("Earlier").Clicks("Next").Sees("type it twice").Clicks("close").Sees("gone for good").Clicks("No");
        // This time the panel was opened from the room and not by logging out, so closing it must
        // bring no warning, not even a second later.
        fred.DoesNotSee("gone for good").Clicks("Blocker").Sees("Register now").Clicks("close").Waits(1).DoesNotSee("gone for good");

        // Logging out while the invitation is already open must wait for the panel to be closed
        // before it warns.
        WantsToLogOut(fred.Clicks("Blocker").Sees("Register now")).Waits(1).DoesNotSee("gone for good").Clicks("close").Sees("gone for good");
    }

    [Fact]
    public void The_name_of_an_avatar_that_was_given_up_without_a_line_is_free_once_the_line_is_back()
    {
        var hugo = Guest("Hugolin").ExpectsErrors("");
        WantsToLogOut(hugo).Clicks("close").Sees("gone for good");

        // Stopped when the warning is already on the screen, so that his Yes is the step that
        // finds no backend.
        town.StopBackend();
        hugo.Clicks("Yes").DoesNotSee("gone for good").Waits(3);
        town.StartBackend();

        // The backend knows players by country and name, here GB|Hugolin. The name is free when
        // that entry has gone.
        hugo.Until(() => town.Backend.HasPlayer("GB|Hugolin") ? "is still in the town" : null);
    }

    [Fact]
    public void After_too_many_slips_a_player_reads_how_long_he_has_to_wait()
    {
        var gus = town.Registered("Gustav").ExpectsErrors("GetTokenRequest");
        WantsToLogOut(gus).Clicks("Yes").Sees("Hello again!").Clicks("login");
        // Each slip is answered and closed before the next, so five wrong tries are counted. The
        // sixth has the right password and is turned away as well.
        for (var slip = 0; slip < 5; slip++)
            gus.GivesPassword("slipped1").Sees("not the right password").Clicks("OK");

        gus.GivesPassword().Sees("too many times").Shows("too-many-slips");
    }

    [Fact]
    public void A_step_that_fails_says_so_and_can_be_taken_again()
    {
        var cleo = Guest("Cleo").ExpectsErrors("SetYearOfBirthEdgeRequest", "UpdateLoginRequest", "HandleCreateLoginFailed");

        AsksToRegister(cleo).Clicks("Earlier");
        town.Backend.FailOnce("federationgateway", 400);
        cleo.Clicks("Next").Sees("did not work").Clicks("OK");

        // She doesn't click Earlier again: the year that she chose before the failure must still
        // be set.
        AsksToRegister(cleo).Clicks("Next").Sees("type it twice");
        town.Backend.FailOnce("edgelogins", 400);
        cleo.ChoosesPassword(Player.Password).Sees("did not work").Clicks("OK");

        town.Backend.LoseAnswers("edgelogins");
        // This try uses badger7 and the one after it otter42 again, so a password from a failed
        // try must not stand in the way of another.
        AsksToRegister(cleo).Clicks("Next").ChoosesPassword("badger7").Sees("did not work").Clicks("OK");

        AsksToRegister(cleo).Clicks("Next").ChoosesPassword(Player.Password).Clicks("Accept").Sees("Your avatar is yours now");
    }

    [Fact]
    public void Who_gets_no_second_avatar_registers_the_first_one_under_its_own_name()
    {
        // LOGOUT_KEEP_CREDENTIALS leaves her guest login on the machine. Without it she couldn't
        // come back as Greta after the second avatar has failed.
        var greta = Guest("Greta").ExpectsErrors("CreateLoginAndProfileRequestWithRecaptcha", "HandleCreateLoginFailed").Does(() =>
        {
            EventBus.Instance.Publish(new LogoutEvent(LogoutEventType.LOGOUT_KEEP_CREDENTIALS));
            return Task.CompletedTask;
        });

        greta.Clicks("Somebody else").Clicks("Girl").Clicks("Next").Types("Novalie", into: "name");
        // Makes the creation of Novalie's login fail, so that this name has been typed but belongs
        // to nobody.
        town.Backend.FailOnce("edgelogins", 400);
        greta.Clicks("That's me!").Clicks("OK").Sees("Novalie").Clicks("back").Clicks("Back").Clicks("Log in").Clicks("Next");

        // The registration must take its name from the avatar in the room and not from the last
        // one typed.
        AsksToRegister(greta.StandsIn()).Clicks("Earlier").Clicks("Next").Sees("type it twice").Sees("Greta").DoesNotSee("Novalie");
    }

    [Fact]
    public void A_child_who_has_come_of_age_accepts_the_terms_himself()
    {
        var dan = Guest("Danny");
        AsksToRegister(dan).Clicks($"{DateTime.Now.Year - 12}").Clicks("Next").Clicks("May").Clicks("Next").ChoosesPassword(Player.Password);
        dan.Sees("has to say yes").Types("mum@example.com").Presses(Key.Enter).Sees("opens here on this computer");
        town.Backend.AcceptTermsAsParent(dan.ProfileId);
        dan.Sees("Your parents said yes!").ClosesTheGame();

        // He was eleven or twelve, and five years make him sixteen or seventeen. The game is
        // closed meanwhile, so he meets the new date at a start.
        town.Backend.AdvanceClock(TimeSpan.FromDays(5 * 365));
        dan.ExpectsErrors("RefreshTokenRequest").StartsTheGame();

        AsksToRegister(dan.StandsIn()).Sees("Happy belated birthday!").Shows("coming-of-age");
        // The yes of his parents has stopped counting, and the chat stays shut until he accepts
        // for himself.
        Assert.False(MayChat(dan));
        dan.Clicks("Accept").Until(() => MayChat(dan) ? null : "may not chat");
    }

    /// <summary>
    /// Asks the privacy controller inside the player's own program, so the answer is what his game
    /// believes and not what the backend has stored. Result holds the test until it is there.
    /// </summary>
    private static bool MayChat(Player player) =>
        player.Ask(() => ServiceLocator.GetInstance<IPrivacyController>().UserIsAllowedToOpenFeature(UserPermission.Chat, default)).Result;

    /// <summary>
    /// Opens the options by an event, since an open panel could cover their button. What follows
    /// depends on the player: a guest is invited to register, a registered one is asked whether he
    /// is sure.
    /// </summary>
    private static Player WantsToLogOut(Player player) => player.Does(() =>
    {
        EventBus.Instance.Publish(new GameOptionsOpenEvent());
        return Task.CompletedTask;
    }).Clicks("Log out");

    /// <summary>
    /// The same event leads to different panels according to how far he is: the year of birth, the
    /// waiting for his parents, or the terms once he has come of age.
    /// </summary>
    private static Player AsksToRegister(Player player) => player.Does(() =>
    {
        EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.RESUME_REGISTRATION_STATUS));
        return Task.CompletedTask;
    });

    private Player Guest(string name, bool onPhone = false) => town.Newcomer(name, onPhone).SignsUp().StandsIn();
}
