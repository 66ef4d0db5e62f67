/*
 * Plays through reporting players, blocking them and being sanctioned, with simulated players and
 * a local backend per play. The reporting plays click through the dialog and then compare what the
 * screen claims with what ReportsBy holds on the backend, so thanks without a stored report, or a
 * report stored twice, is caught. The sanction plays order a sanction on the backend and follow
 * the notices, the kept words and the way out to the login.
 */
using Engine.Input;
using LocalBackend.Social;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;

namespace Plays.Social;

public sealed class ReportPlays : IDisposable
{
    /// <summary>
    /// Text of the empty chat field. It serves to find the field for typing, and its absence shows
    /// that the player has left the room.
    /// </summary>
    private const string Chat = "Say something nice";
    private const string Saved = "Your report is saved";

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Anna_reports_a_status_and_then_reports_and_blocks_the_friend_who_bullies_her()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        var (annaId, bennyId) = (anna.ProfileId, benny.ProfileId);
        town.Backend.Befriend(annaId, bennyId);
        benny.Clicks("Profile").Clicks("Edit status").Sees("Post").Types("Anna smells", into: "Status text").Clicks("Post").DoesNotSee("Cancel").Clicks("Close profile");

        anna.OpensProfileOf(bennyId).Sees("Unfriend").Clicks("Status menu").Clicks("Report this status").Sees("What is wrong?").Shows("report-status");
        anna.Clicks("Benny posted something that is not okay").Sees("Cheating").Shows("report-status-reasons").Clicks("Bullying or being mean").Sees("Report what Benny posted").Shows("report-status-wishes");
        anna.Clicks("Confirm").Sees(Saved).DoesNotSee("is blocked").Clicks("Done");
        // The report must carry the words of the status itself, and there must be just one.
        Assert.Equal("Anna smells", Assert.Single(town.Backend.ReportsBy(annaId)).ContentTitle);

        // Closing the dialog halfway sends nothing, and the next opening starts again at the first
        // question.
        anna.Clicks("Report player").Clicks("Benny did something that is not okay").Clicks("Bullying or being mean").Clicks("Close report").DoesNotSee("Confirm");
        anna.Clicks("Report player").Sees("worried about Benny").Shows("report-whats-wrong").Clicks("Benny did something that is not okay").Sees("Something else").Shows("report-reasons");
        // "He calls me names" is 17 characters long, spaces included, which the counter must show
        // against its limit of 200.
        anna.Clicks("Bullying or being mean").Sees("0/200").Clicks("block").Types("He calls me names", into: "Explanation").Sees("17/200").Sees("Stop being friends").Shows("report-wishes");
        // The backend stores the report but its answer is lost. The program has to ask again
        // without a second report being stored, which the comparison below checks.
        town.Backend.LoseAnswerOnce("edgereports");
        anna.Clicks("Confirm").Sees(Saved).Sees("Benny is blocked").Sees("no longer friends").DoesNotSee("You chose nothing").Shows("report-feedback");
        anna.Clicks("Help centre").Until(() => anna.OpenedPages.Count == 1 ? null : "gets no help page").Presses(Key.Escape).DoesNotSee(Saved);
        // Skip(1) passes over the status report from before, so exactly one report about Benny
        // himself may follow.
        Assert.Equal([new PlayerReport(annaId, bennyId, "Bullying", "He calls me names")], town.Backend.ReportsBy(annaId).Skip(1));

        anna.Sees("You have blocked this player").Clicks("Close profile");
        benny.Types("Boo", into: Chat).Presses(Key.Enter).Sees("Boo");
        anna.Types("Lalala", into: Chat).Presses(Key.Enter);
        // Anna's own later message serves as the marker: once "Lalala" is on her screen, Benny's
        // earlier "Boo" would have had its chance to arrive.
        Assert.DoesNotContain(anna.Sees("Lalala").Texts, text => text.Contains("Boo", StringComparison.Ordinal));
    }

    [Fact]
    public void A_worry_goes_out_at_once_and_what_was_not_stored_is_not_thanked_for()
    {
        var anna = town.Registered("Anna", onPhone: true);
        var annaId = anna.ProfileId;
        var claraId = town.Backend.AddLookalike(annaId, "Clara Berg");

        // Clara is no friend of Anna's, so blocking is offered but ending a friendship is not.
        anna.OpensProfileOf(claraId).Clicks("Report player").Clicks("I just do not like what Clara Berg does").Sees("Block Clara").DoesNotSee("Stop being friends").Shows("report-wishes-phone");
        anna.Clicks("Confirm").Sees("You chose nothing").DoesNotSee(Saved).Shows("report-nothing-chosen").Clicks("Done");
        // The second click of the double click must not fall through to an answer on the page that
        // opens. A worry is sent by choosing it, without "Confirm".
        anna.Clicks("Report player").DoubleClicks("I am worried about Clara Berg").Sees("What worries you?").Shows("report-worried");
        anna.Clicks("The account of Clara Berg may have been stolen").Sees(Saved).Clicks("Done");
        Assert.Equal([new PlayerReport(annaId, claraId, "StolenAccount")], town.Backend.ReportsBy(annaId));

        anna.ExpectsErrors("SendProfileReportRequest");
        // A refusal means that nothing was stored, so the count stays at one and no thanks may
        // show.
        town.Backend.FailOnce("edgereports", 400);
        anna.Clicks("Report player").Clicks("I am worried about Clara Berg").Clicks("Clara Berg may be in danger").Sees("Nothing was sent").DoesNotSee("Thank you").Shows("report-not-sent").Clicks("OK");
        Assert.Single(town.Backend.ReportsBy(annaId));

        // After four lost answers the program can't know the outcome and says so. The backend did
        // store the report, and however often it was sent the count rises only from 1 to 2.
        for (var attempt = 0; attempt < 4; attempt++)
            town.Backend.LoseAnswerOnce("edgereports");
        anna.Clicks("Report player").Clicks("I am worried about Clara Berg").Clicks("Clara Berg may be in danger").Sees("don't know if that has worked").Shows("report-no-answer").Clicks("OK");
        Assert.Equal(2, town.Backend.ReportsBy(annaId).Count);
    }

    [Fact]
    public void Who_was_muted_while_her_line_was_lost_is_told_at_her_next_words_and_keeps_them()
    {
        // The mute is given between the two events, so no notice reaches her on reconnecting. She
        // learns of it when her next message is turned down.
        var anna = town.Registered("Anna").Does(() => Publish(PresenceEventType.DISCONNECT));
        town.Backend.Sanction(anna.ProfileId, "muteforminutes", TimeSpan.FromMinutes(30));
        anna.Does(() => Publish(PresenceEventType.CONNECT)).Finds(() => PresenceConnection.Instance.IsConnected()).Waits(2).DoesNotSee("No chat for");

        anna.Types("Hello", into: Chat).Presses(Key.Enter).Sees("No chat for 30 min").Presses(Key.Escape).Sees("You can write again in 30 min");
        // Moves the clock by exactly the length of the mute, after which the unsent word must be
        // back in the field.
        town.Backend.AdvanceClock(TimeSpan.FromMinutes(30));
        anna.HearsTheTime().Sees("Hello");

        static Task Publish(PresenceEventType type)
        {
            EventBus.Instance.Publish(new PresenceEvent(type));
            return Task.CompletedTask;
        }
    }

    [Fact]
    public void Sanctions_are_told_at_once_and_a_lock_again_at_the_next_sign_in()
    {
        var anna = town.Registered("Anna");
        var id = anna.ProfileId;
        anna.ExpectsErrors("locked", "Token", "quest definitions");

        town.Backend.Sanction(id, "firstwarning", TimeSpan.FromDays(1));
        anna.Sees("A warning").Shows("sanction-warning").Clicks("The rules").Clicks("I understand").DoesNotSee("More about safety").Sees("A warning").Presses(Key.Escape).DoesNotSee("A warning");
        town.Backend.Sanction(id, "helpline", TimeSpan.FromDays(1));
        anna.Sees("You are not alone").Shows("sanction-helpline").Clicks("Find help");
        anna.Until(() => anna.OpenedPages is [var page] && page.Contains("/helpline-") ? null : "gets no helpline").Presses(Key.Escape).DoesNotSee("You are not alone");
        town.Backend.Sanction(id, "muteforminutes", TimeSpan.FromMinutes(90));
        anna.Sees("No chat for 90 min").Shows("sanction-mute").Presses(Key.Escape).DoesNotSee("No chat for");

        // This one is still open when the lock sends him out, and ends with his session.
        town.Backend.Sanction(id, "muteforminutes", TimeSpan.FromMinutes(30));
        anna.Sees("No chat for 30 min");

        // What his program still saves on the way out comes too late.
        anna.ExpectsErrors("Failed to refresh token", "HttpResponse is NULL", "unauthorized");
        town.Backend.Sanction(id, "lockforminutes", TimeSpan.FromHours(36));
        // 36 hours are a day and a half and are shown rounded up, as 2 days.
        anna.Sees("Days locked: 2").DoesNotSee(Chat).Shows("sanction-lock").Clicks("The rules").DoesNotSee("Days locked").Clicks("I understand").Sees("Hello again!");
        anna.Clicks("login").Sees("Days locked: 2").Shows("sanction-lock-again").Presses(Key.Escape).DoesNotSee("Days locked");
        town.Backend.Sanction(id, "locksoft", TimeSpan.FromDays(30));
        anna.Clicks("login").Sees("problem with a payment").Shows("sanction-soft").Presses(Key.Escape).DoesNotSee("Account locked");
        town.Backend.Sanction(id, "lockpermanent", TimeSpan.FromDays(9999));
        anna.Clicks("login").Sees("Account locked").Sees("against the rules").Shows("sanction-permanent");
        // The mute notice left open before the lock must not turn up again once she is back at the
        // start.
        anna.Presses(Key.Escape).DoesNotSee("Account locked").Sees("Who do you want to be?").DoesNotSee("No chat for");
    }
}
