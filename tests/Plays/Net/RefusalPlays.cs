using Engine;
using Engine.Input;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Social;
using Zephra.Net;

namespace Plays.Net;

/// <summary>The backend refuses a call once. What the player then sees is true, nothing is lost, and he can try again.</summary>
public sealed class RefusalPlays : IDisposable
{
    private const int BadRequest = 400;
    private const string Sorry = "try again in a moment";

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_code_waits_in_its_field_and_is_not_used_before_Anna_has_said_for_whom_the_clothes_are()
    {
        var anna = Expecting("Anna");
        town.Backend.FailOnce("query VoucherHasItems", BadRequest);
        anna.Clicks("Settings").Clicks("Use a code").Types("DENIM-2026", into: "code").Clicks("Get my gift").Sees(Sorry).Clicks("OK");

        town.Backend.FailOnce("mutation RedeemCode", BadRequest);
        anna.Clicks("Get my gift").Clicks("Girl").Clicks("Claim").Sees(Sorry).Clicks("OK").Sees("DENIM-2026");
        anna.Clicks("Get my gift").Clicks("Girl").Clicks("Claim").DoesNotSee("Get my gift").Sees("Colour it");
    }

    [Fact]
    public void A_request_to_be_friends_can_be_sent_again_from_the_list()
    {
        var anna = Expecting("Anna");
        _ = town.Registered("Benny");
        anna.Clicks("Friends").Clicks("Search").Types("Ben", into: "Search...").Presses(Key.Enter).Sees("Send request");

        town.Backend.FailOnce("/requests", BadRequest);
        anna.Clicks("Send request").Sees(Sorry).Clicks("OK").Clicks("Send request").Sees("Cancel request");
    }

    [Fact]
    public void Anna_finds_the_home_that_her_profile_has_not_heard_of_and_Benny_asks_again_at_her_door()
    {
        var (anna, benny) = (Expecting("Anna"), Expecting("Benny"));
        anna.MovesIn("Cosy").Sees("Done");
        town.Backend.FailOnce("/attributes", BadRequest);
        anna.Clicks("Done").Sees("Moving in did not work").Clicks("OK").StandsIn();
        anna.Clicks("World map").Clicks("My home").StandsAtHome();
        Assert.Single(town.Backend.CreationsOf(anna.ProfileId), creation => creation.Type == "MyHome");

        // What the profile itself still asks for would use up the refusal.
        benny.OpensProfileOf(anna.ProfileId).Sees("Home").Finds(() => !HttpRequest.IsAnyUnderWay);
        town.Backend.FailOnce("/attributes", BadRequest);
        benny.Clicks("Home").Sees(Sorry).Clicks("OK").OpensProfileOf(anna.ProfileId);
        town.Backend.FailOnce("/reservations", BadRequest);
        benny.Clicks("Home").Sees(Sorry).Clicks("OK").OpensProfileOf(anna.ProfileId).Clicks("Home").StandsAtHome().Sees("By Anna");
    }

    [Fact]
    public void Messages_are_listed_answered_and_counted_as_read_all_the_same()
    {
        var (anna, benny) = (Expecting("Anna"), town.Registered("Benny"));
        town.Backend.Befriend(anna.ProfileId, benny.ProfileId);
        town.Backend.AddMessages(benny.ProfileId, anna.ProfileId, "Hello");
        anna.Restarts().StandsIn().Counts("Conversations", "1");

        town.Backend.FailOnce($"{anna.ProfileId}/conversations", BadRequest);
        anna.Clicks("Conversations").Sees("Unread conversation");

        town.Backend.FailOnce("/permissions", BadRequest);
        town.Backend.Fail($"/participants/{anna.ProfileId}");
        anna.Clicks("Unread conversation").Sees("Hello").Sees("Write a message").Counts("Conversations", null);
    }

    [Fact]
    public void Best_friends_are_shown_as_soon_as_the_service_answers()
    {
        var (anna, benny) = (Expecting("Anna"), town.Registered("Benny"));
        town.Backend.Befriend(anna.ProfileId, benny.ProfileId);
        town.Backend.Label(anna.ProfileId, benny.ProfileId, "bestFriends");

        town.Backend.FailOnce("/labels", BadRequest);
        anna.Clicks("Profile").Finds(() => App.Scenes.FindAll<SpecialFriendIconBase>().Exists(icon => icon.Profile?.Name == "Benny"));
    }

    [Fact]
    public void Nobody_is_told_that_a_loved_work_has_no_lovers()
    {
        var (anna, benny) = (Expecting("Anna").MakesALook("Sunday coat"), town.Registered("Benny"));
        var look = town.Backend.CreationsOf(anna.ProfileId).First(creation => creation.Type == "Looks").Id;
        town.Backend.Love(benny.ProfileId, look);
        anna.Does(() =>
        {
            FeatureManager.Instance.OpenFeature(FeatureType.UGCPreview, new UGCPreviewPayload { UgcId = look });
            return Task.CompletedTask;
        }).Sees("loves this");

        town.Backend.FailOnce("federationgateway", BadRequest);
        anna.Clicks("Who loved this").Sees(Sorry);
    }

    [Fact]
    public void Nobody_is_told_that_there_is_no_news_because_it_did_not_come()
    {
        var anna = Expecting("Anna");
        town.Backend.FailOnce("/news", BadRequest);
        anna.Clicks("News").Sees(Sorry).DoesNotSee("Come back soon");
    }

    [Fact]
    public void A_status_that_did_not_come_is_not_taken_for_none_and_shows_when_it_comes()
    {
        var anna = Expecting("Anna").Clicks("Profile").Clicks("Edit status").Types("Hello", into: "Status text").Clicks("Post").DoesNotSee("Cancel");
        anna.Restarts().StandsIn();

        town.Backend.FailOnce("profiles/content/", BadRequest);
        anna.Clicks("Profile").Finds(() => ProfilePopup.Instance is { WaydPanel.WaydEditButton.IsInteractable: true });
        Assert.DoesNotContain(anna.Texts, text => text.Contains("made you smile"));
        anna.Sees("Hello");

        // But one that nobody may see any more is none.
        var (annaId, benny) = (anna.ProfileId, Expecting("Benny"));
        anna.ClosesTheGame();
        town.Backend.Sanction(annaId, "lockpermanent", TimeSpan.FromDays(1));
        benny.OpensProfileOf(annaId).Sees("Nothing to tell just now").Shows("profile-of-locked");
    }

    private Player Expecting(string name) => town.Registered(name).ExpectsErrors("ordered", "Failure in", "Failed to");
}
