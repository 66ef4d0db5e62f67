using Vyx2.Net;
using Vyx2.UI;
using Zephra.Net;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Tells a player that his game is too old, and opens the store with the new version. Where there is no store, the new version comes from whoever has given him the game.</summary>
public sealed class ForceUpdatePopupUI : UILoadable
{
    private const string UpdateNowButton = "88dd20b4-fde0-4a16-a8a8-ab7c612148c0";

    public ForceUpdatePopupUI() => ResourceId = "force_update_popup";

    protected override void SetupComponents()
    {
        base.SetupComponents();
        if (Platform.SupportsForceUpdate())
            this.OnClick(UpdateNowButton, OpenStore);
        else
            this.OnClick(UpdateNowButton, Close)?.SetLocalizeKey("VYX2_OK");
        ClickBlocker.Hide();
    }

    private static void OpenStore() => EventBus.Instance.Publish(
        new URLEvent(URLEventType.OPEN_URL, DataModels.Get<DiscoveryDataModel>().GetAndroidStoreLink()));
}
