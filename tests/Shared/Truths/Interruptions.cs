using Vyx2.Hud;
using Vyx2.Quests;
using Vyx2.Rewards;
using Vyx2.Social;
using Zephra.Core;
using Zephra.UI;

namespace Engine.Testing;

/// <summary>Sees in every frame whether what nobody has asked for comes alone and in a calm moment.</summary>
internal sealed class Interruptions
{
    private static readonly Type[] Notices =
    [
        typeof(LevelUpPopup), typeof(FeatureUnlockedPopupView), typeof(GenericRewardPopup), typeof(FriendPartyPopup), typeof(DailyPickupIntroductionView), typeof(HostNotificationView),
    ];

    /// <summary>Frames that a notice has to make way for a screen that opens in the same moment. Nobody sees it by then.</summary>
    private const int FramesToMakeWay = 3;

    private SceneObject? present;
    private SceneObject? covered;
    private int framesOverScreen;
    private List<SceneObject> formerScreens = [];

    /// <returns>A complaint, or none.</returns>
    public string? FindFault()
    {
        if (!Managers.Initialized || Managers.UIManager.RootCanvas is null)
            return null;

        var open = Managers.UIManager.Layers.SelectMany(layer => layer.Children).Select(child => child.SceneObject).Where(IsNotice).ToList();

        // Who has opened it may have something open by then, too.
        var screens = Vyx2.Hud.Notices.Screens.Where(screen => screen.Get<Overlay>() is null).ToList();
        var notice = open.FirstOrDefault();
        if (notice != present)
            (covered, framesOverScreen) = (notice is null || AnswersPlayer(notice) ? null : FindCovered(notice, screens), 0);
        present = notice;

        // While a notice loads, nobody sees it, and a warning may still come that does not wait.
        if (!Managers.ViewManager.IsOpening)
            formerScreens = screens;
        return open.Count > 1 ? $"{string.Join(" and ", open)} are open together"
            : covered is not null && framesOverScreen++ == FramesToMakeWay ? $"{present} has opened over {covered}"
            : null;
    }

    /// <summary>What has come together with the notice and lies before it has covered it, as a warning may that cannot wait.</summary>
    private SceneObject? FindCovered(SceneObject notice, List<SceneObject> screens) =>
        screens.TakeWhile(screen => screen != notice).Concat(screens.Intersect(formerScreens)).FirstOrDefault(screen => screen != notice);

    /// <summary>The host's banner is there before his picture has come, but nobody sees it yet, and it still makes way.</summary>
    private static bool IsNotice(SceneObject part) => part.ActiveSelf
        && part.Components.Any(component => Notices.Contains(component.GetType()) && component is not HostNotificationView { Container.SceneObject.ActiveSelf: false });

    /// <summary>What a code has brought, and what the host says about what the player does just now.</summary>
    private static bool AnswersPlayer(SceneObject notice) =>
        notice.Get<GenericRewardPopup>() is { AllData.Type: GenericRewardPopupType.redeem_code } || notice.Get<HostNotificationView>() is { ViewModel.DispatchType: HostNotificationDispatchType.None };
}
