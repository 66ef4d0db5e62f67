using Vyx2.Hud;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Leads from an editor, which has no settings, to the list of players. The unsaved work waits for its maker.</summary>
public sealed class SomebodyElseButton : UILoadable
{
    private const string Button = "somebody-else";
    private const string FaceId = "notification-face";
    private const string StarId = "notification-star";

    private static bool IsInSight =>
        !SplashScreenController.Instance.IsShown && !SplashScreenWithNewsController.Instance.IsShown && !Managers.SceneManager.IsChanging
        && !App.Events.IsVeiled && App.Scenes.FindAll<SomebodyElseButton>().Exists(button => button.IsLoaded());

    public static void PutInto(RectTransform place) =>
        UIUtility.AddInPlaceholder(Managers.UIManager.Open<SomebodyElseButton>(nameof(UIConfig.FixedLayers.Back)).GetRectTransform(), place);

    /// <summary>
    /// Says whose work this is when the game has begun or the machine has woken with it, and how to leave it to him. Where several play, somebody else may
    /// have come.
    /// </summary>
    public static async Task ExplainResumedWork(CancellationToken token)
    {
        if (DataModels.Get<UserSession>().HasTypedPassword || DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Count < 2)
            return;

        await App.Loop.Until(static () => IsInSight || Notices.IsCalm, token);
        if (IsInSight)
            GenericNotificationPopup.Open("VYX2_WORK_OF{0}", [Current.Profile?.Name], timeToExist: 0f, closeOnClickOutside: true)?.Loaded += ShowMaker;
    }

    /// <summary>Shows the maker's portrait, for who can't read his name.</summary>
    private static void ShowMaker(UILoadable notice)
    {
        if (KeptPortrait.Load(Current.Login?.Id) is not { } portrait || notice.GetComponentById<AvatarSnapshotUI>(FaceId) is not { } face)
            return;

        notice.GetComponentById<ImageUI>(StarId)?.Visible = false;
        face.Visible = true;
        face.Show(portrait);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "somebody_else_button";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        this.OnClick(Button, static () => EventBus.Instance.Publish(new VYX2UserEvent(VYX2UserEventType.LET_SOMEBODY_ELSE_PLAY)));
    }
}
