using Engine;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Rooms;
using Vyx2.Shops;
using Vyx2.Startup;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;

namespace Plays;

public sealed partial class Player
{
    /// <summary>What the avatar that he is dressing wears.</summary>
    public IReadOnlyList<string> Outfit => Ask(() => VyxAvatarModel.Active!.GetAllItems().Select(item => item.ItemId!).ToArray());

    /// <summary>As soon as the room is his again.</summary>
    public Player OpensWithProp(int id) => StandsIn().Finds(() => CurrentMultiplayerChatRoom.Value!.CurrenctRoomViewer.InteractionEnabled).ClicksProp(id);

    /// <summary>Signs in as a guest who has no avatar yet.</summary>
    public Player HasAWallet() => ExpectsErrors("attributesNotFound").Sees("Log in").Does(async () =>
    {
        var password = GuestPassword.Create();
        await Services.LoginService.CreateLoginAndProfileWithRecaptcha("Annika", isGuest: true, password, "en-GB", "").TrySend(default);
        await Controllers.Get<LoginController>().LoginWithUsernameAndPassword("GB|Annika", password);
    }).DoesNotSee("Log in").Waits(1).Finds(() => DataModels.Get<Wallet>().HasHadCurrency(Currencies.Soft));
}
