/*
 * Checks what a player session keeps, where it keeps it and when it lets go. Each test gets its
 * own Machine, which stands for one installation: its restart, its clock and its files are what
 * the tests steer and inspect. Sessions are read through the Player property and written by SignIn
 * or, for old and broken records, by putting bytes straight into local storage.
 */
using Zephra.Account;
using Zephra.Shops;
using Zephra.Social;

namespace Zephra.Tests;

public sealed class UserSessionTests : IDisposable
{
    /// <summary>
    /// Has to equal the key under which the session stores its record, because two tests write and
    /// truncate that record behind the session's back.
    /// </summary>
    private const string RecordKey = "last_login_data";

    private readonly Machine machine = new();

    /// <summary>
    /// Looked up anew on each use, so that lines after a restart do not hold on to the model from
    /// before it.
    /// </summary>
    private static UserSession Player => DataModels.Get<UserSession>();

    public void Dispose() => machine.Dispose();

    [Fact]
    public void A_session_survives_a_restart_without_its_secrets_in_plain_files()
    {
        SignIn();
        var firstVisit = Player.SessionId;

        machine.Restart();

        Assert.True(Player.IsLoggedIn());
        // The restored token counts as expired although ExpiresIn still says 3600, and the player
        // counts as logged in all the same.
        Assert.True(Player.Token!.IsExpired());
        Assert.Equal(("access!", "refresh!", "Bearer", 3600L), (Player.Token.AccessToken, Player.Token.RefreshToken, Player.Token.TokenType, Player.Token.ExpiresIn));
        Assert.Equal(("7", "GB|anna", "secret!"), (Player.Login!.Id, Player.Login.LoginName, Player.Login.Password));
        Assert.Equal(firstVisit, Player.PreviousSessionId);
        Assert.NotEqual(firstVisit, Player.SessionId);
        var files = machine.ReadFiles();
        // Finding the login name proves that a record was written at all; without it the search
        // for secrets below could pass on empty files.
        Assert.Contains("GB|anna", files);
        Assert.All(["access!", "refresh!", "secret!"], secret => Assert.DoesNotContain(secret, files));
    }

    [Fact]
    public void Secrets_of_an_old_record_move_into_the_safe()
    {
        // The record has no field names, so the order, the types and the byte order of these
        // writes are the format itself.
        using var record = new ByteArray(Endianness.LittleEndian);
        record.WriteUnsignedInt(2);
        record.WriteBool(true);
        record.WriteUTFBytes("access!");
        record.WriteUTFBytes("refresh!");
        record.WriteLong(3600);
        record.WriteUTFBytes("Bearer");
        record.WriteBool(false);
        record.WriteUTFBytes("GB|anna");
        record.WriteUTFBytes("secret!");
        record.WriteUTFBytes("1/1/1000");
        record.WriteUTFBytes("7");
        record.WriteInt(0);
        record.WriteUTFBytes("visit");
        Managers.LocalStorageManager.SaveForDevice(record.ToArray(), RecordKey);

        Assert.Equal(("access!", "secret!", "visit"), (Player.Token!.AccessToken, Player.Login!.Password, Player.PreviousSessionId));
        // Only the three secrets contain "!", so one search covers them. The record saved above
        // held them in plain text, which means that it must have been rewritten by now.
        Assert.DoesNotContain("!", machine.ReadFiles());
        machine.Restart();
        Assert.Equal(("access!", "refresh!", "secret!"), (Player.Token!.AccessToken, Player.Token.RefreshToken, Player.Login!.Password));
    }

    [Fact]
    public void A_record_that_was_cut_off_is_set_aside_and_costs_no_other_login()
    {
        SignIn();
        DataModels.Get<LoginHistoryDataModel>().AddOrUpdateLogin(Player.Login!, "refresh!");
        var whole = Managers.LocalStorageManager.LoadByDevice(RecordKey)!;
        // Keeps the first 40 bytes, so the record has to be longer than that for the cut to break
        // it.
        Managers.LocalStorageManager.SaveForDevice(whole[..40], RecordKey);

        machine.Restart();

        Assert.False(Player.CanAutoLogin());
        Assert.Null(Player.Login);
        Assert.Equal(whole[..40], File.ReadAllBytes(Managers.LocalStorageManager.GetPathByDevice(RecordKey) + ".damaged"));
        // The history holds the same password separately; a damaged session record must not take
        // it along.
        Assert.Equal("secret!", DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Single().Password);
    }

    [Fact]
    public void Five_minutes_without_an_event_begin_a_new_visit()
    {
        var first = Player.SessionId;
        // 299 seconds stay one below the limit of 300. The next wait of 301 exceeds it alone,
        // whether or not the read in between counts as an event.
        machine.Wait(TimeSpan.FromSeconds(299));
        Assert.Equal(first, Player.SessionId);
        machine.Wait(TimeSpan.FromSeconds(301));
        Assert.NotEqual(first, Player.SessionId);
        Assert.Equal(first, Player.PreviousSessionId);
    }

    [Fact]
    public void Signing_out_ends_the_players_work_and_a_reset_forgets_him()
    {
        SignIn();
        // Fetched before signing out, because afterwards the property hands out a fresh token that
        // is not cancelled.
        var work = Player.CancellationToken;
        var history = DataModels.Get<LoginHistoryDataModel>();
        history.AddOrUpdateLogin(Player.Login!, "refresh!");

        Player.ClearPasswordAndToken();
        Assert.True(work.IsCancellationRequested);
        Assert.False(Player.CancellationToken.IsCancellationRequested);
        Assert.False(Player.CanAutoLogin());
        Assert.Equal("", history.AllPreviousLogins.Single().Password);

        SignIn();
        Player.Reset();
        // The restart shows that the reset also reached what is stored, not just the model in
        // memory.
        machine.Restart();
        Assert.False(Player.CanAutoLogin());
        Assert.Null(Credentials.Instance.Session);
    }

    [Fact]
    public void The_bus_hears_of_the_membership_of_the_present_player_only()
    {
        var heard = new List<string?>();
        EventBus.Instance.BindToEvent<MembershipEvent>(e => heard.Add(e.Profile!.Id));
        var (anna, ben) = (new Profile("anna"), new Profile("ben"));
        Player.SetProfile(anna);
        Player.SetProfile(ben);

        // Anna's profile is changed after Ben's has replaced it, so this is heard only if the
        // session still listens to the old profile.
        anna.Membership = new Membership();
        ben.Membership = new Membership();

        Assert.Equal(["ben"], heard);
        Assert.Equal("ben", DataModels.Get<LoginHistoryDataModel>().ProfileId);
    }

    private static void SignIn()
    {
        Player.Token = new TokenInfo { AccessToken = "access!", RefreshToken = "refresh!", ExpiresIn = 3600, TokenType = "Bearer" };
        Player.SetOrUpdateLogin("""{"id": "7", "loginName": "GB|anna", "created": "2029-03-01T10:00:00Z", "isGuest": false}""");
        // The JSON carries no password, and Login exists only once it has been read, so the
        // password comes third and Save last.
        Player.Login!.Password = "secret!";
        Player.Save();
    }
}
