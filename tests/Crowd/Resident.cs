using LocalBackend;
using LocalBackend.Tests;
using Newtonsoft.Json.Linq;
using Vyx2.Avatars;
using Zephra.Creations;

namespace Crowd;

/// <summary>A registered adult who wears one of the outfits that new players are offered.</summary>
public sealed class Resident
{
    private static readonly string[] Names =
        ["Ada", "Bruno", "Cleo", "Dario", "Elin", "Femi", "Gita", "Hugo", "Iris", "Jonas", "Kaya", "Luca", "Mina", "Noor", "Otto", "Pia", "Ravi", "Sana", "Theo"];

    private static readonly string[] Outfits = [.. Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "content", "outfits"), "*_?.bytes").Order(StringComparer.Ordinal)];

    private Resident(PlayerClient client) => Client = client;

    public string LoginName { get; private set; } = "";

    public string ProfileId => Client.ProfileId;

    public string Password { get; } = Guid.NewGuid().ToString("N");

    internal PlayerClient Client { get; }

    public static async Task<Resident> SignUp(string backend, int number)
    {
        var resident = new Resident(await PlayerClient.Connect(backend, new BackendSettings()));
        resident.Client.ComesFrom($"10.0.{number / 200}.{number % 200}");
        await resident.Register(Names[number % Names.Length]);
        await resident.Dress(Outfits[number % Outfits.Length]);
        return resident;
    }

    public static async Task<Resident[]> SignUpMany(string backend, int players)
    {
        var residents = new Resident[players];
        await Parallel.ForAsync(0, players, async (number, _) => residents[number] = await SignUp(backend, number));
        return residents;
    }

    /// <summary>Opens the rooms that are for members.</summary>
    public async Task BecomeMember() =>
        await Client.Query("edgeredeemcodes", "mutation RedeemCode { redeem { success } }", new JObject { ["redeemCode"] = "VIP-WEEK-2026" });

    private async Task Register(string firstName)
    {
        const string GuestPassword = "only a moment";
        const int MostTries = 20;
        var name = firstName + " Day";
        for (var tries = 0; !(bool)(await Client.SignUp(name, GuestPassword))["success"]!; tries++)
            name = tries < MostTries ? $"{firstName} {Random.Shared.Next(10, 10_000)}" : throw new InvalidOperationException($"The backend takes no name like {name}.");

        LoginName = "GB|" + name;
        await Client.LogIn(LoginName, GuestPassword);
        await Client.Persisted("PrivacyUpdateYearOfBirth", new JObject { ["yob"] = 2000 });
        await Client.Query("edgelogins", "mutation UpdateLogin($loginId: String!) {updateLoginProfile {success}}", JObject.FromObject(
            new { loginId = Client.LoginId, profileId = Client.ProfileId, name, currentPassword = GuestPassword, newPassword = Password, isGuest = false }));
        await Client.RefreshGrant();
        await Client.Persisted("PrivacyAcceptTermsAndConditions");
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
