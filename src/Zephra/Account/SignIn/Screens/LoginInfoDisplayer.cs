/*
 * Draws one row of the list of remembered logins and signs in with that login when the row is
 * clicked. RenderModel fills the row from Model, and Click later reads the same Model and hands it
 * to the sign-in through the event bus. Both check the type of Model first. A component that the
 * row lacks is skipped, so the rest is still drawn.
 */
using System.Numerics;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>A remembered login in the list; a click signs in with it.</summary>
public sealed class LoginInfoDisplayer : ItemListRendererClickable
{
    private const string TextId = "32325ee9-05d8-4c89-884c-357a4bc7563f";
    private const string ButtonId = "5d395097-58ec-41f4-a1a8-6e2890df3211";
    private const string FaceId = "login-info-face";
    private const string FlagId = "login-info-flag";

    private static List<LoginHistoryData> History => DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins;

    public override string GetResourceId() => "login_info_item_renderer";

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => new(panel.Width, RectTransform.Height);

    public override void RenderModel()
    {
        if (Model is not LoginHistoryData login)
        {
            Report.Error("Model on item render of wrong type");
            return;
        }

        // The pattern fails for null as well as for an empty string, so either shows "NULL"
        // instead of a blank name.
        var name = LoginBase.GetPrettyName(login.LoginName) is { Length: > 0 } pretty ? pretty : "NULL";
        GetComponentById<TextUI>(TextId)?.SetLocalizeKey("ZEP_LOGIN_HISTORY_ENTRY{0}{1}", [name, LoginBase.GetRegion(login.LoginName)]);
        GetComponentById<AvatarSnapshotUI>(FaceId)?.Show(KeptPortrait.Load(login.Id));
        ShowFlag(login);
    }

    /// <summary>Shows the player's flag if the list has players of several countries, who may have the same name.</summary>
    private void ShowFlag(LoginHistoryData login)
    {
        if (GetComponentById<DynamicImageUI>(FlagId) is not { } flag)
            return;

        // A login never differs from itself, so a list with one login hides the flag. With the
        // regions GB, GB and DE, each row finds a differing one and all three show their flags.
        flag.Visible = History.Exists(other => LoginBase.GetRegion(other.LoginName) != LoginBase.GetRegion(login.LoginName));
        if (flag.Visible)
            flag.Load(Controllers.Get<CountryController>().GetCountryModelFromLoginName(login.LoginName).Graphics);
    }

    protected override void SetupComponents()
    {
        Button = GetComponentById<ButtonUI>(ButtonId)?.Button;
        base.SetupComponents();
    }

    protected override void Click()
    {
        if (Model is not LoginHistoryData login)
            return;

        // Closes the list before the sign-in starts, using the list's view id because the row
        // holds no reference to its screen.
        EventBus.Instance.Publish(new UIEvent(UIEventType.CLOSE, LoginHistoryScreenPresenter.VIEW_ID));
        EventBus.Instance.Publish(new LoginEvent(LoginEventType.LOGIN_WITH_HISTORY_DATA, new LoginPayload { HistoryData = login }));
    }
}
