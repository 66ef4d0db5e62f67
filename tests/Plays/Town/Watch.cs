using Engine;
using Vyx2.Hud;
using Vyx2.Quests;
using Vyx2.Rewards;
using Vyx2.Social;
using Zephra.Core;
using Zephra.UI;

namespace Plays;

/// <summary>Sees in every frame whether what nobody has asked for comes alone and in a calm moment. A fault is an error in the log.</summary>
internal sealed class Watch
{
    private static readonly Type[] Notices =
    [
        typeof(LevelUpPopup), typeof(FeatureUnlockedPopupView), typeof(GenericRewardPopup), typeof(FriendPartyPopup), typeof(DailyPickupIntroductionView), typeof(HostNotificationView),
    ];

    private const string Together = "are open together";
    private const string Over = "has opened over";

    private SceneObject? present;
    private List<SceneObject> formerScreens = [];

    public static bool HasWritten(string line) => line.Contains(Together, StringComparison.Ordinal) || line.Contains(Over, StringComparison.Ordinal);

    public void Look()
    {
        if (!Managers.Initialized || Managers.UIManager.RootCanvas is null)
            return;

        var open = Managers.UIManager.Layers.SelectMany(layer => layer.Children).Select(child => child.SceneObject).Where(IsNotice).ToList();
        if (open.Count > 1)
            Log.Error($"{string.Join(" and ", open)} {Together}");

        // Who has opened it may have something open by then, too.
        var screens = Vyx2.Hud.Notices.Screens.Where(screen => screen.Get<Overlay>() is null).ToList();
        if (open.FirstOrDefault() is { } notice && notice != present && !AnswersPlayer(notice) && FindCovered(notice, screens) is { } covered)
            Log.Error($"{notice} {Over} {covered}");
        (present, formerScreens) = (open.FirstOrDefault(), screens);
    }

    /// <summary>What has come in the same frame and lies before the notice has covered it, as a warning may that cannot wait.</summary>
    private SceneObject? FindCovered(SceneObject notice, List<SceneObject> screens) =>
        screens.TakeWhile(screen => screen != notice).Concat(screens.Intersect(formerScreens)).FirstOrDefault(screen => screen != notice);

    private static bool IsNotice(SceneObject part) => part.ActiveSelf && part.Components.Any(component => Notices.Contains(component.GetType()));

    /// <summary>What a code has brought, and what the host says about what the player does just now.</summary>
    private static bool AnswersPlayer(SceneObject notice) =>
        notice.Get<GenericRewardPopup>() is { AllData.Type: GenericRewardPopupType.redeem_code } || notice.Get<HostNotificationView>() is { ViewModel.DispatchType: HostNotificationDispatchType.None };
}
