using Engine.Drawing;
using Vyx2.Core;
using Vyx2.Creations;
using Vyx2.Rooms;

namespace Vyx2.Avatars;

/// <summary>The screen over a room in which the player dresses his avatar. It reports its own use to analytics.</summary>
[RegisteredFeature(FeatureType.Wardrobe, IsSingleton = true, IsReusable = true)]
public sealed class WardrobeFeature : RoomReplacement, IFeature<WardrobeModel.Mode>
{
    private SceneObject? root;

    /// <summary>For who does not come from the studio. A look that he makes has nothing to do with whose creations he looked at before.</summary>
    public static void OpenAnew(WardrobeModel.Mode mode)
    {
        UGCBrowserManager.Instance.ClearHistory();
        FeatureManager.Instance.OpenFeature(FeatureType.Wardrobe, mode);
    }

    /// <summary>Lets another thread draw the large backdrop before the player asks for it.</summary>
    public static void LoadAhead()
    {
        var pictures = App.Resources;
        Task.Run(() => pictures.Find<Sprite>("art/stages/fitting_room")?.Texture.StayReady());
    }

    public void Open(WardrobeModel.Mode parameter)
    {
        if (root.IsAlive())
            return;

        var model = WardrobeModel.Instance;
        model.InitialMode = parameter;
        model.CurrentMode = parameter;
        model.SelectedTab = WardrobeModel.Tab.Clothes;
        root = model.Visuals.Instantiate();
    }

    public override void Close()
    {
        root.OrNull()?.Destroy();
        root = null;
        ReportClosed();
    }
}
