/*
 * Checks the rules that a Profile keeps when its membership, online status, culture and login
 * change, and how a server record is copied into it. The constructor subscribes to the events of
 * anna and to ProfileEvent on the bus and writes them all into notices, so a test can check the
 * order across the different events. Machine supplies the clock and the log, and its clock decides
 * whether a membership is running.
 */
using Zephra.Account;
using Zephra.Social;

namespace Zephra.Tests;

public sealed class ProfileTests : IDisposable
{
    private readonly Machine machine = new();
    private readonly Profile anna = new("anna");
    private readonly List<string> notices = [];

    public ProfileTests()
    {
        GameConfig.Instance = new GameConfig();
        anna.PropertyChanged += (_, change) => notices.Add(change.PropertyName!);
        anna.OnProfileUpdated += () => notices.Add("updated");
        anna.OnMembershipUpdated += () => notices.Add("member");
        anna.ProfileNameChanged += name => notices.Add("name " + name);
        EventBus.Instance.BindToEvent<ProfileEvent>(change => notices.Add($"{change.Type} {change.TargetProfileId}"));
    }

    public void Dispose() => machine.Dispose();

    [Fact]
    public void A_running_membership_gives_way_only_to_another_running_one()
    {
        var running = MembershipFor(TimeSpan.FromHours(1));
        anna.Membership = running;
        // Both this expired membership and the null below are refused. Each refusal is logged and
        // raises no event, so notices still has the three entries of the first assignment.
        anna.Membership = MembershipFor(TimeSpan.FromDays(-1));
        anna.Membership = null;
        Assert.Same(running, anna.Membership);
        Assert.Equal(["Membership", "updated", "member"], notices);
        Assert.Equal(["Membership update prevented. Is self: False", "Membership update prevented. Is self: False"], machine.Log.Contexts);

        anna.Membership = running;
        var longer = anna.Membership = MembershipFor(TimeSpan.FromHours(2));
        Assert.Same(longer, anna.Membership);
        // Assigning the same object again raised just "updated"; the longer membership raised all
        // three. Skip passes over the entries checked before.
        Assert.Equal(["updated", "Membership", "updated", "member"], notices.Skip(3));

        machine.Wait(TimeSpan.FromHours(2));
        Assert.False(anna.IsMember);
        // Nothing is running any more, so null is now accepted.
        anna.Membership = null;
        Assert.Null(anna.Membership);
    }

    /// <summary>
    /// Days are cut towards zero: 36 hours are 1 day and -36 hours are -1. With 3 whole days left
    /// more time can be bought, with 10 it cannot.
    /// </summary>
    [Theory]
    [InlineData(240, true, false, 10)]
    [InlineData(72, true, true, 3)]
    [InlineData(36, true, true, 1)]
    [InlineData(-36, false, true, -1)]
    public void More_time_is_offered_when_little_of_it_is_left(int hours, bool isMember, bool canPurchase, int daysLeft)
    {
        // The extra minute moves the time away from zero, so the moment that passes before the
        // checks cannot tip 72 hours down to 2 days.
        var membership = MembershipFor(TimeSpan.FromHours(hours) + TimeSpan.FromMinutes(hours < 0 ? -1 : 1));

        Assert.Equal((isMember, canPurchase, isMember && !canPurchase), (membership.IsMember(), membership.CanPurchaseVip(), membership.ShowTopUpScreen));
        Assert.Equal(daysLeft, membership.GetDaysLeft());
    }

    [Fact]
    public void The_game_that_a_player_was_last_in_is_remembered_when_he_goes_offline()
    {
        anna.UpdateOnlineStatus("vyx2");
        anna.UpdateOnlineStatus("DISCONNECTED");
        anna.UpdateOnlineStatus("disconnected");

        Assert.Equal((false, "vyx2"), (anna.IsOnline, anna.LastActiveGameId));
        // Upper and lower case count as the same status, so the third update changes nothing and
        // raises no events.
        Assert.Equal(["updated", "ONLINE_STATUS_CHANGED anna", "updated", "ONLINE_STATUS_CHANGED anna"], notices);

        // The first entry is empty and is passed over in favour of the one with a game. The empty
        // list that follows leaves the active game as it was.
        anna.LatestLogins = [[], new() { ["game"] = "other" }];
        anna.LatestLogins = [];
        Assert.Equal("other", anna.ActiveGameId);
    }

    [Fact]
    public void A_culture_has_a_language_and_a_country()
    {
        anna.SetCulture("da-DK");
        anna.SetCulture("en");
        anna.SetCulture("zh-Hant-TW");
        anna.SetCulture(" ");

        // Only da-DK has exactly a language and a country. The later values are refused and leave
        // it in place.
        Assert.Equal(("da-DK", "DK"), (anna.Culture, anna.Country));
        Assert.Equal("Trying to set an invalid Culture: \"zh-Hant-TW\" on profile with id anna", machine.Log.Errors[^1]);
        // The errors are for "en" and "zh-Hant-TW"; the blank culture is passed over without one.
        Assert.Equal(2, machine.Log.Errors.Count);
    }

    [Fact]
    public void Everyone_but_the_registered_player_himself_counts_as_a_guest()
    {
        var login = new Login { Id = "7" };
        DataModels.Get<UserSession>().Login = login;
        Assert.True(anna.IsGuest());

        // The login of the profile now equals the Id of the session's login, which makes anna the
        // registered player until that login is marked as a guest.
        anna.Login = "7";
        Assert.False(anna.IsGuest());

        login.IsGuest = true;
        Assert.True(anna.IsGuest());
    }

    [Fact]
    public void A_record_without_a_name_changes_nothing_and_others_fill_in_what_they_have()
    {
        // The name is left out at first, and then not even the avatar and the membership are taken
        // over.
        var record = new ProfileGraphData
        {
            Avatar = new AvatarGraphData { BasePath = "p/", FaceId = "f.png", Full = "whole.png" },
            Membership = new ProfileMembership { LastTierExpiry = "2999-01-01T00:00:00Z" },
        };
        ProfileGraphDataConverter.UpdateProfileWithData(anna, record);
        Assert.Empty(notices);

        record.Name = "Anna";
        ProfileGraphDataConverter.UpdateProfileWithData(anna, record);
        // The base path is put before the face id, p/ and f.png giving p/f.png, but not before the
        // full picture.
        Assert.Equal(("Anna", "p/f.png", "whole.png", true), (anna.Name, anna.SnapshotFaceResourcePath, anna.SnapshotFullResourcePath, anna.IsMember));
        // Text that is no date gives the default value instead of an exception.
        Assert.Equal(default, ProfileGraphDataConverter.ParseDateTimeOffset("soon"));
    }

    /// <summary>
    /// Counts from the server time at the moment of the call, so a negative time gives a membership
    /// that has already ended.
    /// </summary>
    private static Membership MembershipFor(TimeSpan time) => new() { LastTierExpiry = new DateTimeOffset(CurrentServerTime.UtcNow) + time };
}
