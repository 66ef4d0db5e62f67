using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Asks a returning player for his name and country.</summary>
public sealed class LoginUsernameScreenPresenter : ScreenPresenter
{
    public const string VIEW_ID = "b76c3b19-1b76-40f5-b0b6-7f692483af17";
    private const string NAME_INPUT_FIELD_ID = "71f6aa7e-0c32-46fe-b02f-6f1815738ab4";
    private const string CONTINUE_NAME_BUTTON_ID = "a03b6944-e671-4afa-8ce0-85fa77c000a1";
    private const string CREATE_NEW_BUTTON_ID = "d3531710-c8ae-4dcb-90ce-9b7e4dcb4e6a";
    private const string BACK_BUTTON_ID = "1195e751-faac-416d-9d81-a2949594db71";
    private const string FLAG_BUTTON_ID = "fdd840b8-0719-4104-8a60-912961b5bc5a";

    private readonly string? currentName;
    private InputFieldUI nameInputField = null!;
    private LoginScreenFlag flag = null!;
    private bool hasContinued;

    private LoginUsernameScreenPresenter(string? name)
    {
        currentName = name ?? History.FirstOrDefault()?.LoginName;
        OpenScreen(VIEW_ID);
    }

    private static List<LoginHistoryData> History => DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins;

    /// <param name="name">The name with its region, as in "GB|Name". If null, the screen shows the latest login of this machine.</param>
    public static LoginUsernameScreenPresenter Open(string? name) => new(name);

    protected override void OnLoaded(UILoadable screen)
    {
        nameInputField = screen.Part<InputFieldUI>(NAME_INPUT_FIELD_ID);
        var country = CurrentCountryModel.OrDefault;
        if (!string.IsNullOrWhiteSpace(currentName))
        {
            country = Controllers.Get<CountryController>().GetCountryModelFromLoginName(currentName);
            nameInputField.SetText(LoginBase.GetPrettyName(currentName)!);
            EventBus.Instance.Publish(new CountryEvent(CountryEventType.UPDATE, country));
        }
        else
        {
            // Focus the field only if it is empty: a returning player would otherwise type his password here, where everybody can read it.
            nameInputField.SetFocus();
        }

        flag = new LoginScreenFlag(screen, FLAG_BUTTON_ID, country);
        nameInputField.OnSubmit += Continue;
        screen.OnClick(CONTINUE_NAME_BUTTON_ID, Continue);
        screen.OnClick(CREATE_NEW_BUTTON_ID, CreateNew);
        screen.OnClick(BACK_BUTTON_ID, GoBack);

        // When the sign-in of the start was refused, nothing comes before this screen.
        App.Lifecycle.MarkReady();
    }

    private void Continue()
    {
        if (nameInputField.GetEnteredTextTrimmed() is not { Length: > 0 } name)
        {
            nameInputField.SetFocus();
            return;
        }

        // The Enter key triggers this twice: it submits the field and presses the button.
        if (hasContinued)
            return;

        hasContinued = true;
        var loginName = LoginBase.JoinRegionAndName(flag.Country.Region, name);

        // A guest has no password that he could type.
        if (Find(loginName) is { IsGuest: true, WasRefused: false } guest)
            CloseAndPublish(new LoginEvent(LoginEventType.LOGIN_WITH_HISTORY_DATA, new LoginPayload { HistoryData = guest }));
        else
            CloseAndPublish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_PASSWORD, new LoginScreenPayload(loginName) { IsTyped = true }));
    }

    /// <summary>Finds a remembered player, also if his name was typed without its accents. Who is called exactly so comes first.</summary>
    private static LoginHistoryData? Find(string loginName) =>
        History.Find(known => string.Equals(known.LoginName, loginName, StringComparison.OrdinalIgnoreCase)) ?? History.Find(known => LoginBase.IsSameName(known.LoginName, loginName));

    /// <summary>Leads to the list of remembered players, or to the stage if nobody is remembered.</summary>
    private void GoBack()
    {
        if (History.Count > 0)
            CloseAndPublish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_HISTORY));
        else
            CreateNew();
    }

    private void CreateNew() => CloseAndPublish(new ScreenEvent(ScreenEventType.SHOW_CREATE_NEW_USER));
}
