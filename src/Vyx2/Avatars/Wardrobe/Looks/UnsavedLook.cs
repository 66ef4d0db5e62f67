using Vyx2.Core;
using Vyx2.Rooms;
using Zephra.Account;

namespace Vyx2.Avatars;

/// <summary>Opens the looks editor if the program ended before a look was published. The editor then finds the unsaved look itself.</summary>
public static class UnsavedLook
{
    public static async Task Resume()
    {
        await new RoomJoiner().Return();
        FeatureManager.Instance.OpenFeature(FeatureType.Wardrobe, WardrobeModel.Mode.Dressingroom);
        await App.Loop.Until(IsWardrobeReadyOrClosed, DataModels.Get<UserSession>().CancellationToken);
        if (FeatureManager.Instance.TryGetFirstInstanceOf<WardrobeFeature>(out _))
            EventBus.Instance.Publish(new WardrobeUIEvent(WardrobeUIEvent.EventType.ResumeLookRequested, layout: null));
    }

    private static bool IsWardrobeReadyOrClosed() => !FeatureManager.Instance.TryGetFirstInstanceOf<WardrobeFeature>(out _)
        || (WardrobeModel.Instance.AvatarPreviewInitialized && Managers.UIManager.GetFirstInstanceOf(WardrobeLayout.Id)?.IsLoaded() == true);
}
