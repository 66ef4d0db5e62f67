using System.Diagnostics;
using LocalBackend;
using LocalBackend.Tests;
using Newtonsoft.Json.Linq;
using Vyx2.Avatars;
using Zephra.Account;
using Zephra.Creations;

namespace Crowd;

/// <summary>A registered adult who wears one of the outfits that new players are offered.</summary>
public sealed class Resident
{
    private static readonly string[] Names =
        ["Ada", "Bruno", "Cleo", "Dario", "Elin", "Femi", "Gita", "Hugo", "Iris", "Jonas", "Kaya", "Luca", "Mina", "Noor", "Otto", "Pia", "Ravi", "Sana", "Theo"];

    private static readonly string[] Outfits = [.. Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "content", "outfits"), "*_?.bytes").Order(StringComparer.Ordinal)];

    /// <summary>The address of everybody at school.</summary>
    internal const string SharedAddress = "10.1.0.1";

    private Resident(PlayerClient client) => Client = client;

    public string LoginName { get; private set; } = "";

    public string ProfileId => Client.ProfileId;

    public string Password { get; private init; } = Guid.NewGuid().ToString("N");

    internal PlayerClient Client { get; }

    /// <param name="backend">The backend's address.</param>
    /// <param name="number">Decides on name and outfit.</param>
    /// <param name="isAtSchool">Whether he shares his address with all others.</param>
    public static async Task<Resident> SignUp(string backend, int number, bool isAtSchool = false)
    {
        var resident = new Resident(await Connect(backend, number, isAtSchool));
        await resident.Register(Names[number % Names.Length]);
        await resident.Dress(Outfits[number % Outfits.Length]);
        return resident;
    }

    /// <summary>A guest who has only just come.</summary>
    /// <param name="backend">The backend's address.</param>
    /// <param name="address">The network address that he calls from.</param>
    internal static async Task<Resident> ComeAsGuest(string backend, string address)
    {
        var client = await PlayerClient.Connect(backend, new BackendSettings());
        client.ComesFrom(address);
        var resident = new Resident(client) { Password = GuestPassword.Create() };
        await resident.BeGuest("Gast", resident.Password);
        return resident;
    }

    /// <summary>All sign up at once, and <paramref name="delays"/> gets to know how long each has waited.</summary>
    public static async Task<Resident[]> SignUpMany(string backend, int players, bool areAtSchool = false, Delays? delays = null)
    {
        return await Task.WhenAll(Enumerable.Range(0, players).Select(async number =>
        {
            var start = Stopwatch.GetTimestamp();
            var resident = await SignUp(backend, number, areAtSchool);
            delays?.End(start);
            return resident;
        }));
    }

    /// <summary>Those who have played in an <see cref="OldTown"/> for a year come back, all at once.</summary>
    /// <param name="backend">The backend's address.</param>
    /// <param name="known">The login names and passwords.</param>
    /// <param name="areAtSchool">Whether they share an address.</param>
    /// <param name="signIns">Gets to know how long each has waited to be let in.</param>
    /// <param name="calls">Gets to know how long the first calls of their games have taken.</param>
    public static async Task<Resident[]> ComeBack(
        string backend, IEnumerable<(string LoginName, string Password)> known, bool areAtSchool = false, Delays? signIns = null, Delays? calls = null)
    {
        return await Task.WhenAll(known.Select(async (player, number) =>
        {
            var resident = new Resident(await Connect(backend, number, areAtSchool)) { LoginName = player.LoginName, Password = player.Password };
            var start = Stopwatch.GetTimestamp();
            await resident.Client.LogIn(resident.LoginName, resident.Password);
            signIns?.End(start);
            await LightCalls.MakeAll(resident.Client, calls ?? new());
            return resident;
        }));
    }

    /// <summary>Does what a game does at its start.</summary>
    public async Task Start(Delays starts)
    {
        var start = Stopwatch.GetTimestamp();
        await Client.LogIn(LoginName, Password);
        await LightCalls.MakeAll(Client, new());
        starts.End(start);
    }

    /// <summary>Signs in with the password once more, as at the start of a game.</summary>
    public async Task SignIn(Delays delays)
    {
        var start = Stopwatch.GetTimestamp();
        var answer = await Client.PasswordGrant(LoginName, Password);
        delays.End(start);
        Assert.Equal(200, answer.Status);
    }

    /// <summary>Opens the rooms that are for members.</summary>
    public async Task BecomeMember() =>
        await Client.Query("edgeredeemcodes", "mutation RedeemCode { redeem { success } }", new JObject { ["redeemCode"] = "VIP-WEEK-2026" });

    private static async Task<PlayerClient> Connect(string backend, int number, bool isAtSchool)
    {
        var client = await PlayerClient.Connect(backend, new BackendSettings(), machine: $"machine{number}");
        client.ComesFrom(isAtSchool ? SharedAddress : $"10.0.{number / 200}.{number % 200}");
        return client;
    }

    private async Task Register(string firstName)
    {
        var guestPassword = GuestPassword.Create();
        var name = await BeGuest(firstName, guestPassword);
        await Client.Persisted("PrivacyUpdateYearOfBirth", new JObject { ["yob"] = 2000 });
        await Client.Query("edgelogins", "mutation UpdateLogin($loginId: String!) {updateLoginProfile {success}}", JObject.FromObject(
            new { loginId = Client.LoginId, profileId = Client.ProfileId, name, currentPassword = guestPassword, newPassword = Password, isGuest = false }));
        await Client.RefreshGrant();
        await Client.Persisted("PrivacyAcceptTermsAndConditions");
    }

    private async Task<string> BeGuest(string firstName, string password)
    {
        const int MostTries = 20;
        var name = firstName + "Day";
        for (var tries = 0; !(bool)(await Client.SignUp(name, password))["success"]!; tries++)
            name = tries < MostTries ? $"{firstName}{Random.Shared.Next(10, 10_000)}" : throw new InvalidOperationException($"The backend takes no name like {name}.");

        LoginName = "GB|" + name;
        await Client.LogIn(LoginName, password);
        return name;
    }

    private async Task Dress(string outfit)
    {
        var worn = await File.ReadAllBytesAsync(outfit);
        await Buy(AvatarModelHelper.ParseRaw(worn).GetAllItems().Select(item => item.ItemId!));
        var model = new { data = worn, extension = "", resourceType = AvatarModelHelper.RAW_IDENTIFIER };
        var avatar = await Client.Upload(HttpMethod.Post, $"/v2{Client.Game}/avatars", new { Type = UgcManager.UGCTypeAvatar, Resources = new[] { model } }.ToBson());
        var gender = Path.GetFileName(outfit).StartsWith("boy", StringComparison.Ordinal) ? "Boy" : "Girl";
        await Client.Post("profileattributes", $"/v1{Client.Game}/attributes", JObject.FromObject(new { avatarId = avatar.Json["id"], additionalData = new { Gender = gender } }));
    }

    /// <summary>A player owns what he comes in, or the game would get it for him later.</summary>
    private async Task Buy(IEnumerable<string> items)
    {
        const string CreatorShop = "1";
        var lines = items.Select(item => new { id = $"{CreatorShop}-{item}", shop = CreatorShop, additionalData = new { } });
        var parts = Client.Game.Split('/');
        var answer = await Client.Post("shoppurchase", $"/v1/games/{parts[4]}/profiles/{parts[2]}/items/purchase", JArray.FromObject(lines));
        if (answer.Status != 200)
            throw new InvalidOperationException($"The backend does not sell an outfit: {answer.Text}");
    }
}
