/*
 * Checks the list of earlier logins: its order, its secrets and what is left of both after a
 * restart. Names and order are kept in a plain file, while passwords and refresh tokens go to the
 * safe, and the history joins the two when it is loaded. Most tests sign players in through Use,
 * restart the machine and compare the lists. The history has two orders: AllPreviousLogins puts a
 * login that is used again first, and GetByPlace keeps everybody where he first appeared.
 */
using Engine.Storage;
using Zephra.Account;

namespace Zephra.Tests;

public sealed class LoginHistoryTests : IDisposable
{
    private readonly Machine machine = new();

    /// <summary>
    /// Looked up at each use, so that nothing read after a restart comes from a model held since
    /// before it.
    /// </summary>
    private static LoginHistoryDataModel History => DataModels.Get<LoginHistoryDataModel>();

    private static IEnumerable<string?> Names => History.AllPreviousLogins.Select(entry => entry.LoginName);

    public void Dispose() => machine.Dispose();

    [Fact]
    public void The_logout_of_one_player_leaves_another_guest_his_only_password()
    {
        var guestPassword = GuestPassword.Create();
        History.AddOrUpdateLogin(new Login { Id = "1", LoginName = "GB|guest", Password = guestPassword }, "refresh");
        History.AddOrUpdateLogin(new Login { Id = "2", LoginName = "GB|anna", Password = "password1" }, "refresh");

        History.ClearHistoryCredentials();
        machine.Restart();

        // The guest comes first, as he was added first. Clearing keeps his generated password and
        // drops the one that Anna can type again.
        Assert.Equal([guestPassword, null], History.AllPreviousLogins.Select(entry => entry.Password));
    }

    [Fact]
    public void A_login_that_is_used_again_moves_to_the_front_with_its_password()
    {
        Use("1", "anna", "a!");
        Use("2", "ben", "b!");
        Use("3", "cleo", "c!");
        // A login seen for the first time goes to the end, not to the front.
        Assert.Equal(["anna", "ben", "cleo"], Names);

        // An empty password means that none was typed, so the stored c! has to survive.
        Use("3", "cleo", password: "");
        Assert.Equal(["cleo", "anna", "ben"], Names);

        machine.Restart();
        Assert.Equal(["cleo", "anna", "ben"], Names);
        Assert.Equal(["c!", "a!", "b!"], History.AllPreviousLogins.Select(entry => entry.Password));
        // Passwords and refresh tokens set by Use all end in an exclamation mark and the names
        // have none, so one search shows whether a secret got into a plain file.
        Assert.DoesNotContain("!", machine.ReadFiles());
    }

    [Fact]
    public void Everybody_keeps_his_place_in_the_list_whoever_plays_and_whatever_his_name_becomes()
    {
        IEnumerable<string?> Places() => History.GetByPlace().Select(entry => entry.LoginName);
        Use("1", "anna", "a!");
        Use("2", "ben", "b!");
        Assert.Equal(["anna", "ben"], Places());

        // Ben moves to the front of Names, giving ben, anna, and Cleo is then added at the end.
        // The places stay anna, ben, cleo throughout, and the new name changes neither order.
        Use("2", "ben", "b!");
        History.UpdateLoginName("1", "Annabel");
        Use("3", "cleo", "c!");
        Assert.Equal(["Annabel", "ben", "cleo"], Places());

        machine.Restart();
        Assert.Equal(["ben", "Annabel", "cleo"], Names);
        Assert.Equal(["Annabel", "ben", "cleo"], Places());

        // Removing a login gives up its place: Anna comes back as the last, not the first.
        History.RemoveLogin(new Login { Id = "1" });
        Use("1", "anna", "a!");
        Assert.Equal(["ben", "cleo", "anna"], Places());
    }

    /// <summary>
    /// Case and accents are folded, also for letters that do not split into a base letter and an
    /// accent, such as ı, Ł, Ø, Æ and ß. A hyphen still counts, the digit 0 is not the letter O,
    /// and the country before the bar has to match.
    /// </summary>
    [Theory]
    [InlineData("TR|Özlem", "TR|ozlem", true)]
    [InlineData("TR|Işıl", "TR|isil", true)]
    [InlineData("TR|İrem", "TR|ırem", true)]
    [InlineData("PL|Łukasz", "PL|LUKASZ", true)]
    [InlineData("DK|Øjvind", "DK|ojvind", true)]
    [InlineData("DK|Æblekage", "DK|aeblekage", true)]
    [InlineData("DE|Weiß", "DE|WEISS", true)]
    [InlineData("GB|Anna-Lee", "GB|Annalee", false)]
    [InlineData("GB|Olli", "GB|0lli", false)]
    [InlineData("GB|Anna", "US|Anna", false)]
    public void A_name_stays_the_same_without_capitals_and_accents(string name, string typed, bool isSame) =>
        Assert.Equal(isSame, LoginBase.IsSameName(name, typed));

    [Fact]
    public void Two_logins_with_one_id_keep_their_own_secrets()
    {
        // One id with two names makes two entries, so secrets cannot be filed under the id alone.
        Use("1", "old name", "old!");
        Use("1", "new name", "new!");

        machine.Restart();
        Assert.Equal(["old!", "new!"], History.AllPreviousLogins.Select(entry => entry.Password));

        // One call takes away one entry, here the first, and its secret leaves the safe with it.
        History.RemoveLogin(new Login { Id = "1" });
        Assert.Equal(["new name"], Names);
        Assert.Equal(["new!"], Credentials.Instance.Logins.Values.Select(credential => credential.Password));
    }

    [Fact]
    public void Logins_from_elsewhere_do_not_change_the_order()
    {
        Use("1", "anna", "a!");
        Use("2", "ben", "b!");

        // The order of the merged list is ignored. Known logins take the new refresh token and
        // keep place and password, and the unknown Cleo is added at the end.
        History.Merge(
        [
            new LoginHistoryData { Id = "3", LoginName = "cleo", RefreshToken = "c2" },
            new LoginHistoryData { Id = "2", LoginName = "ben", RefreshToken = "b2" },
            new LoginHistoryData { Id = "1", LoginName = "anna", RefreshToken = "a2" },
        ]);

        Assert.Equal(["anna", "ben", "cleo"], Names);
        Assert.Equal(["a2", "b2", "c2"], History.AllPreviousLogins.Select(entry => entry.RefreshToken));
        Assert.Equal("a!", History.AllPreviousLogins[0].Password);
    }

    [Fact]
    public void Each_place_has_players_of_its_own_and_those_of_earlier_versions_move_once()
    {
        var named = new PlayPlace("", "https://play.example", HasEarlierPlayers: false);
        Use("1", "anna", "a!");
        machine.Restart(named);
        Assert.Empty(Names);
        Use("2", "ben", "b!");
        machine.Restart();
        Assert.Equal(["a!"], History.AllPreviousLogins.Select(entry => entry.Password));

        // In the first round the place takes over the players stored without a place. In the
        // second it may not, yet still finds them, because they have become its own.
        foreach (var hasEarlierPlayers in (bool[])[true, false])
        {
            machine.Restart(new PlayPlace("/two", "https://other.example", hasEarlierPlayers));
            Assert.Equal(["a!"], History.AllPreviousLogins.Select(entry => entry.Password));
        }

        // The players were moved, not copied, so the place they came from is now empty.
        machine.Restart();
        Assert.Empty(Names);
        machine.Restart(named);
        Assert.Equal(["b!"], History.AllPreviousLogins.Select(entry => entry.Password));
    }

    [Fact]
    public void Nobody_is_forgotten_while_the_safe_is_closed_unless_he_wants_it()
    {
        Use("1", "anna", "a!");
        Use("2", "ben", "b!");
        var spare = new MemorySecrets();
        // The spare safe holds no secrets. Both names still show, since they come from the file.
        machine.Restart(safe: spare);
        Assert.Equal(["anna", "ben"], Names);
        Use("3", "cleo", "c!");
        History.AddOrUpdateLogin(new Login { Id = "2", LoginName = "ben" }, "", clearPassword: true);

        machine.Restart(safe: new OpenAgain(spare, machine.Safe));

        // Anna's password comes from the old safe and Cleo's from the spare one. Ben's was cleared
        // on purpose, so the b! that the old safe still holds must not return.
        Assert.Equal([("ben", ""), ("anna", "a!"), ("cleo", "c!")], History.AllPreviousLogins.Select(entry => (entry.LoginName, entry.Password)));
    }

    [Fact]
    public void A_history_that_was_cut_off_keeps_its_whole_entries()
    {
        Use("1", "anna", "a!");
        Use("2", "ben", "b!");
        Use("3", "cleo", "c!");
        var whole = Managers.LocalStorageManager.LoadByDevice("history")!;
        // Cutting twelve bytes off the end damages the last entry, Cleo's, and leaves the two
        // before it whole.
        Managers.LocalStorageManager.SaveForDevice(whole[..^12], "history");

        machine.Restart();
        Assert.Equal(["anna", "ben"], Names);
        Assert.IsType<EndOfStreamException>(Assert.Single(machine.Log.Exceptions));

        machine.Restart();
        Assert.Equal(["anna", "ben"], Names);
        // The second start reports nothing, so the damage is met once and not at each start.
        Assert.Empty(machine.Log.Exceptions);
    }

    [Fact]
    public void Clearing_secrets_reaches_the_safe()
    {
        Use("1", "anna", "a!");
        Use("2", "ben", "b!");

        History.ClearTokenFromLoginCredentials("2");
        // The call above clears Ben's token by his id, which leaves Anna's for this one.
        History.RemoveLastRefreshToken();
        Assert.All(Credentials.Instance.Logins.Values, credential => Assert.True(string.IsNullOrEmpty(credential.RefreshToken)));

        History.ClearHistoryCredentials();
        machine.Restart();
        Assert.Equal(["anna", "ben"], Names);
        Assert.Empty(Credentials.Instance.Logins);
    }

    private static void Use(string id, string name, string password) =>
        History.AddOrUpdateLogin(new Login { Id = id, LoginName = name, Password = password }, "refresh!");

    /// <summary>
    /// A safe that opens again after a spare one was used. GetAll lists the newer secrets before
    /// the older ones, while single reads, writes and deletes go to the newer store alone.
    /// </summary>
    private sealed class OpenAgain(ISecretStore newer, ISecretStore older) : ISecretStore
    {
        public Task<string?> Get(string key) => newer.Get(key);

        public async Task<IReadOnlyList<string>> GetAll(string key) => [.. await newer.GetAll(key), .. await older.GetAll(key)];

        public Task Set(string key, string secret) => newer.Set(key, secret);

        public Task Delete(string key) => newer.Delete(key);
    }
}
