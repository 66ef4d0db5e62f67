using Engine.Drawing;
using Vyx2.Rooms;
using Vyx2.Shops;
using Vyx2.Startup;
using Vyx2.UI;
using Zephra.Analytics;

namespace Vyx2.Avatars;

/// <summary>The screen over a room in which the player dresses his avatar. It reports its own use to analytics.</summary>
[RegisteredFeature(FeatureType.Wardrobe, IsSingleton = true, IsReusable = true)]
public sealed class WardrobeFeature : IFeature<WardrobeModel.Mode>, IChatroomOverlayFeature
{
    private SceneObject? root;

    public event Action<IFeature>? Closed;

    public bool HasAnalyticsPayload => false;

    public AnalyticsPayload AnalyticsPayload => throw new NotSupportedException();

    public bool HasAnalyticsPath => false;

    public bool ShouldClosePath => true;

    public string AnalyticsPathName => throw new NotSupportedException();

    public bool RequiresCameraClearing => false;

    public bool RequresUISwitch => true;

    public bool CausesDisconnect => true;

    /// <summary>Lets another thread draw the large backdrop before the player asks for it.</summary>
    public static void LoadAhead()
    {
        var pictures = App.Resources;
        Task.Run(() => pictures.Find<Sprite>("art/stages/fitting_room"));
    }

    public void Open() => throw new NotSupportedException("The wardrobe opens in a mode.");

    public void Open(WardrobeModel.Mode parameter)
    {
        if (root.IsAlive())
            return;

        Managers.ViewManager.CloseAll<WelcomeOfferButtonView>(force: false);
        var model = WardrobeModel.Instance;
        (model.InitialMode, model.CurrentMode, model.SelectedTab) = (parameter, parameter, WardrobeModel.Tab.Clothes);
        root = model.Visuals.Instantiate();
    }

    public void Close()
    {
        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.TRY_SHOW_WELCOME_OFFER_BUTTON));
        root.OrNull()?.Destroy();
        root = null;
        Closed?.Invoke(this);
    }
}
