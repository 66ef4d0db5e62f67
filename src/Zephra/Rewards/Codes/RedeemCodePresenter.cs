/*
 * Takes a code from the player and redeems it. Open keeps to a single screen, and OnLoaded fills
 * the fields for its parts, on which the other methods rely. A click goes through CheckRedeemCode
 * to VerifyAndRedeemCode, which calls RedeemAndClose either directly or after the gender popup.
 * Redeem sends the request or repeats an unanswered one; success closes the view, while a refusal
 * replaces the input field with a problem text. Service failures end in OrApologize, which unlocks
 * the input, and Clean cancels the token that all this work shares.
 */
using Zephra.Account;
using Zephra.Assets;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Rewards;

/// <summary>The screen on which the player redeems a code. If the code is refused, it says why.</summary>
public sealed class RedeemCodePresenter : BasePresenter
{
    private const string VIEW_ID = "3a2c4b5f-a72a-4835-9730-f69464bd6ede";
    private const string BACK_BUTTON_ID = "a4f4f954-9bba-421d-9039-a4c0c4d13355";
    private const string NORMAL_USER_NAME_TEXT_ID = "4c011cd6-cd01-4995-a86b-2fad5e1c72e6";
    private const string VIP_USER_NAME_TEXT_ID = "32df1b67-e1ab-4fe9-9c63-cab3475abf00";
    private const string INPUTFIELD_DESCRIPTION_ID = "d978c703-677f-443b-a4f9-15ebf6aad0c1";
    private const string REDEEM_INPUTFIELD_ID = "4ae37493-c1b8-4b18-b17c-952aca7a49bf";
    private const string PROBLEM_DESCRIPTION_TEXT_ID = "f6f5324d-62d6-4f18-b6a1-ff31e3167336";
    private const string USED_CODE_PROBLEM_DESCRIPTION_TEXT_ID = "53a3da27-0b2b-40d7-b01d-32ab05a19744";
    private const string WRONG_COUNTRY_PROBLEM_DESCRIPTION_TEXT_ID = "c0a46724-2910-480c-8e9b-3d228691c41b";
    private const string PROBLEM_BUTTON_ID = "03e9020b-688e-4ae9-b043-dc3bbed366bf";
    private const string REDEEM_BUTTON_ID = "21c54228-bc87-438a-8b38-f0c9e4c127f0";
    private const string SELECT_GENDER_POPUP_ADDRESS = "ui_gift_certificate_select_gender_popup";

    private const string Front = nameof(UIConfig.FixedLayers.Front);
    private const int ShortestCode = 9;

    /// <summary>
    /// The open screen, set by the constructor and cleared by Clean, so that Open can reuse it.
    /// </summary>
    private static readonly StaticState<RedeemCodePresenter?> Current = new(() => null);

    private readonly Profile profile = DataModels.Get<UserSession>().Profile!;
    private readonly CancellationTokenSource end = new();
    /// <summary>
    /// Starts as completed, so that the first click is accepted.
    /// </summary>
    private Task check = Task.CompletedTask;
    private string? gender;
    /// <summary>
    /// The last request that got no answer, with the code and gender it was made for. Null once an
    /// answer has arrived.
    /// </summary>
    private (string Code, string? Gender, RedeemCodeRequest Request)? unanswered;

    private TextUI inputFieldDescription = null!;
    private InputFieldUI redeemInputField = null!;
    private TextUI problemDescriptionText = null!;
    private TextUI usedCodeProblemDescriptionText = null!;
    private TextUI wrongCountryProblemDescriptionText = null!;
    private ButtonUI problemButton = null!;
    private ButtonUI redeemButton = null!;

    private RedeemCodePresenter()
    {
        Current.Value = this;
        View = Managers.UIManager.OpenById(VIEW_ID, Front);
        View.Loaded += OnLoaded;
    }

    /// <summary>Opens the screen, or gives the one that is open.</summary>
    /// <param name="gender">The gender of the player's avatar. It is preselected if the code brings clothes.</param>
    public static RedeemCodePresenter Open(string? gender)
    {
        var presenter = Current.Value ?? new RedeemCodePresenter();
        // Also set on a screen that was already open, so the latest caller's gender counts.
        presenter.gender = gender;
        return presenter;
    }

    protected override void Clean(UILoadable source)
    {
        base.Clean(source);
        // Stops a running check or redemption. A gender popup that is still open sees the
        // cancelled token and redeems nothing.
        end.Cancel();
        end.Dispose();
        Current.Value = null;
    }

    private void OnLoaded(UILoadable view)
    {
        inputFieldDescription = view.Part<TextUI>(INPUTFIELD_DESCRIPTION_ID);
        redeemInputField = view.Part<InputFieldUI>(REDEEM_INPUTFIELD_ID);
        problemDescriptionText = view.Part<TextUI>(PROBLEM_DESCRIPTION_TEXT_ID);
        usedCodeProblemDescriptionText = view.Part<TextUI>(USED_CODE_PROBLEM_DESCRIPTION_TEXT_ID);
        wrongCountryProblemDescriptionText = view.Part<TextUI>(WRONG_COUNTRY_PROBLEM_DESCRIPTION_TEXT_ID);
        problemButton = view.Part<ButtonUI>(PROBLEM_BUTTON_ID);
        redeemButton = view.Part<ButtonUI>(REDEEM_BUTTON_ID);

        var normalName = view.Part<TextUI>(NORMAL_USER_NAME_TEXT_ID);
        var vipName = view.Part<TextUI>(VIP_USER_NAME_TEXT_ID);
        (profile.IsMember ? vipName : normalName).SetText(profile.Name);
        vipName.Visible = profile.IsMember;
        normalName.Visible = !profile.IsMember;

        HideProblem();
        // No code has been entered yet. ShowWhetherLongEnough enables the button once the code is
        // long enough.
        redeemButton.SetEnabled(false);

        view.Part<ButtonUI>(BACK_BUTTON_ID).Clicked += GoBack;
        redeemInputField.InputField.Changed.Add(ShowWhetherLongEnough);
        problemButton.Clicked += TryAnother;
        redeemButton.Clicked += CheckRedeemCode;
    }

    private void ShowWhetherLongEnough(string code)
    {
        redeemButton.SetEnabled(code.Length >= ShortestCode);
        // The hint that a code is too short appears only for 1 to 8 characters. An empty field
        // shows the normal description, as do 9 or more.
        inputFieldDescription.SetLocalizeKey(code.Length is 0 or >= ShortestCode ? "ZEP_REDEEM_CODE_DESCRIPTION" : "ZEP_REDEEM_CODE_SHORT{0}", [ShortestCode]);
    }

    private void GoBack()
    {
        EventBus.Instance.Publish(new GameOptionsOpenEvent());
        View!.Close();
    }

    /// <summary>
    /// Serves both as the initial state and as the way back from ShowProblem.
    /// </summary>
    private void HideProblem()
    {
        inputFieldDescription.Visible = redeemInputField.Visible = true;
        problemDescriptionText.Visible = usedCodeProblemDescriptionText.Visible = wrongCountryProblemDescriptionText.Visible = false;
        problemButton.Visible = false;
    }

    private void TryAnother()
    {
        redeemInputField.Clear();
        HideProblem();
        // RedeemAndClose locked the field, and a refusal leaves it locked until the player comes
        // here.
        redeemInputField.InputField.IsReadOnly = false;
        redeemInputField.SetFocus();
    }

    /// <summary>Ignores further clicks until the first one is answered. Otherwise a double click would ask twice for whom the clothes are.</summary>
    private void CheckRedeemCode()
    {
        // A failed or cancelled check also counts as completed, so the player can try again.
        if (check.IsCompleted)
            (check = OrApologize(VerifyAndRedeemCode, end.Token)).Detach("A code was not redeemed");
    }

    private async Task VerifyAndRedeemCode(CancellationToken token)
    {
        // If the gate is not passed, nothing is sent and the code stays in the field.
        if (!await AccountGate.Pass(Wish.RedeemCode, token))
            return;

        if (await new HasVoucherItem(redeemInputField.GetEnteredText()).Send(token))
            await ShowSelectGenderPopup(token);
        else
            await RedeemAndClose(token);
    }

    /// <summary>Asks for which gender the clothes shall be, and then redeems the code.</summary>
    private async Task ShowSelectGenderPopup(CancellationToken token)
    {
        // Without a popup nothing is redeemed, and the input stays usable.
        if (await Managers.ViewManager.OpenTemplateAsync<SelectGenderPopup>(SELECT_GENDER_POPUP_ADDRESS, Front, token) is not { } popup)
            return;

        popup.SetDefaultGender(gender);
        // The choice comes after the click's own task has ended, so the redemption needs its own
        // OrApologize to handle failures.
        popup.GenderSelected += chosen =>
        {
            // Stored first, because Redeem reads the field and compares it with the gender of the
            // unanswered request.
            gender = chosen;
            if (!token.IsCancellationRequested)
                OrApologize(RedeemAndClose, token).Detach("A code was not redeemed");
        };
    }

    private async Task RedeemAndClose(CancellationToken token)
    {
        // Locked so that the code cannot change while it is redeemed. OrApologize unlocks it after
        // a failure, TryAnother after a refusal.
        redeemInputField.InputField.IsReadOnly = true;
        redeemButton.SetEnabled(false);
        var code = redeemInputField.GetEnteredText();
        var result = await Redeem(code, token);
        // The screen may have closed during the wait, and its view must then not be touched.
        token.ThrowIfCancellationRequested();
        if (result.Success)
            View!.Close();
        else
            ShowProblem(code, result.Error);
    }

    /// <summary>
    /// Redeems a code. If the last request for it got no answer, the same request is sent again: the code may already be used, and the backend then repeats
    /// its first answer, or says so.
    /// </summary>
    private async Task<RedeemCodeResult> Redeem(string code, CancellationToken token)
    {
        // Repeated only if both code and gender match. The same code with another gender makes a
        // new request.
        var request = unanswered is { } last && (last.Code, last.Gender) == (code, gender) ? last.Request : new RedeemCodeRequest(profile.Id!, code, gender);
        // Stored before sending, so that an exception leaves it here for the next attempt.
        unanswered = (code, gender, request);
        // Read before sending, because the filter below looks for a change: only a request that
        // came to need looking for during this attempt is repeated at once, and only one time. If
        // the repeat fails too, the exception goes on to OrApologize.
        var mayBeUsed = request.HasToBeLookedFor;
        RedeemCodeResult result;
        try
        {
            result = await request.Send(token);
        }
        catch (ServiceException) when (!mayBeUsed && request.HasToBeLookedFor)
        {
            (mayBeUsed, result) = (true, await request.Send(token));
        }

        unanswered = null;
        // After a lost answer, "alreadyRedeemed" is taken to mean that the earlier attempt worked,
        // so it counts as success. On a first attempt that was answered, it remains a refusal.
        return mayBeUsed && result.Error == "alreadyRedeemed" ? new RedeemCodeResult(true, null) : result;
    }

    /// <summary>Runs the work and shows an error popup if it fails. The code then stays in the field for another attempt.</summary>
    private async Task OrApologize(Func<CancellationToken, Task> work, CancellationToken token)
    {
        try
        {
            await work(token);
        }
        catch (ServiceException) when (!token.IsCancellationRequested)
        {
            ShowFailure();
            redeemInputField.InputField.IsReadOnly = false;
            redeemButton.SetEnabled(true);
        }
    }

    private void ShowProblem(string code, string? error)
    {
        // The button shows the refused code and leads to TryAnother.
        problemButton.SetText(code);
        problemButton.Visible = true;
        inputFieldDescription.Visible = redeemInputField.Visible = false;
        switch (error)
        {
            case "notFound" or "invalidInput":
                problemDescriptionText.Visible = true;
                break;
            case "alreadyRedeemed":
                usedCodeProblemDescriptionText.Visible = true;
                break;
            case "wrongCountry":
                wrongCountryProblemDescriptionText.SetLocalizeKey("ZEP_REDEEM_CODE_WRONG_COUNTRY{0}", [GetCountryName()]);
                wrongCountryProblemDescriptionText.Visible = true;
                break;
            // The code belongs to another game, so a popup names the game being played instead of
            // a text on the screen.
            case "vyx1Code" or "wrongGame":
                GenericPopupBuilder.Create()
                    .WithBody("ZEP_REDEEM_CODE_IS_VYX1", [GetGameName()])
                    .WithAcceptButton("OK")
                    .Build()
                    .Open(Front, PersistentState.NOT_PERSISTANT, end.Token)
                    .Detach("The player was not told that his code is for another game");
                break;
            // A refusal without a reason is treated like a failure of the backend.
            case null or "paymentsServiceUnavailable" or "unexpectedServerError":
                ShowFailure();
                break;
        }
    }

    private static void ShowFailure() =>
        GenericPopupHelper.ShowPopup("ZEP_ERROR_TITLE", "ZEP_GENERIC_ERROR", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);

    private string GetCountryName()
    {
        var country = Managers.GlobalValuesManager.Get<CurrentCountryModel, CountryModel>()?.CountryLocale;
        // The current country comes first, then the one in the profile if it is null or empty.
        return Managers.LocalizationManager.Translate(string.IsNullOrEmpty(country) ? profile.Country ?? "" : country);
    }

    private static string GetGameName() => DataModels.Get<GamesMetadata>().Get(GameConfig.Instance.EnvironmentConfig.GameId ?? "")?.Name ?? "";
}
