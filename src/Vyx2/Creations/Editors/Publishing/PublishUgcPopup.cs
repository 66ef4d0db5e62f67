using Engine.Tweens;
using Vyx2.Quests;
using Zephra.Account;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Asks for the title of a creation and for its privacy.</summary>
public sealed class PublishUgcPopup : PublishUgcPopupTitleOnly
{
    private const string PrivacyKey = "param_privacy";
    private const string AllowPrivacyToggleKey = "param_allow_privacy_toggle";
    private const string ToggleInfoTextKey = "param_toggle_info_text";
    private const string LimitsTextKey = "param_limits_text";
    private const string DisallowedPrivacyCallbackKey = "param_disallowed_privacy_callback";
    private const string ShowingKey = "param_showing";
    private const string IsShownKey = "param_is_shown";

    private const float PaleAlpha = 0.3f;
    private const float FadeSeconds = 0.5f;

    private const string Everybody = "a8b8f721-715b-462a-ad2e-39d87c4e5627";
    private const string EverybodyMaySeeIt = "a69b7568-9073-4a85-9a61-949e2ecf7e3f";
    private const string HowManyToday = "3c7ff7e1-69ae-4f4d-b84c-28491102df23";
    private const string WhyNot = "2626e9fd-9dc3-42fd-a5f3-b6a7d6f2bc50";

    private ToggleUI privacyToggle = null!;
    private TextUI publicSwitchText = null!;
    private TextUI limitsText = null!;
    private TextUI whyNotText = null!;
    private bool hasInfo;
    private bool hasLimitsText;
    private bool waitsToBeShown;
    private string privacy = PrivacyStatusStrings.Public;

    /// <summary>Raised with the privacy whenever the player has changed it.</summary>
    public event Action<string>? PrivacyChosen;

    protected override string InputFieldId => "47405d03-1044-41d0-b496-5dc9117d25ec";

    protected override string CancelButtonId => "00bae326-c695-42e8-8edd-04195289133b";

    protected override string PublishButtonId => "2e05c2f5-d828-4c53-889d-04896c9fe256";

    protected override string TitleTextId => "bda9a0e6-973f-4175-abb8-ed4e0a86a099";

    private bool AllowPrivacyToggle => Parameter<bool>(AllowPrivacyToggleKey);

    /// <summary>Whether the creation is public already. Then it stays so unless the player turns the switch, whatever he may do at the moment.</summary>
    private bool IsShown => Parameter<bool>(IsShownKey);

    /// <summary>What the player may not do yet if he has to register, or his parents have to agree, before others can see the creation.</summary>
    private Wish? Missing => !IsShown && Parameter<Wish>(ShowingKey) is { } showing && !AccountGate.IsOpen(showing) ? showing : null;

    private (string Key, object?[]? Arguments)? LineBesideSwitch =>
        IsShown ? privacyToggle.Toggle.IsOn ? UGCHelper.LineForShown() : null
        : Missing is not { } showing ? null
        : waitsToBeShown ? (AccountGate.LaterLineFor(showing), null)
        : AccountGate.LineFor(showing);

    /// <param name="popupTitle">The key of the headline.</param>
    /// <param name="defaultInput">The key of the hint in the empty title field.</param>
    /// <param name="ugcTitle">The creation's current title.</param>
    /// <param name="defaultPrivacy">The creation's current privacy.</param>
    /// <param name="allowPublic">Whether the player may publish for everybody.</param>
    /// <param name="toggleInfoText">The reason if he may not, already translated.</param>
    /// <param name="limitsText">How many more creations he may publish today, already translated.</param>
    /// <param name="disallowedPrivacyCallback">Called when he tries to publish although he may not.</param>
    /// <param name="showing">What it takes to show the creation to everybody. Who lacks it begins with a private one, and reads why.</param>
    /// <param name="isShown">Whether the creation is public already.</param>
    public static Dictionary<string, object?> CreateParameters(
        string? popupTitle, string? defaultInput, string? ugcTitle, string? defaultPrivacy, bool allowPublic, string? toggleInfoText, string? limitsText,
        Action? disallowedPrivacyCallback, Wish? showing, bool isShown) => new(CreateParameters(popupTitle, defaultInput, ugcTitle))
        {
            [PrivacyKey] = defaultPrivacy,
            [AllowPrivacyToggleKey] = allowPublic,
            [ToggleInfoTextKey] = toggleInfoText,
            [LimitsTextKey] = limitsText,
            [DisallowedPrivacyCallbackKey] = disallowedPrivacyCallback,
            [ShowingKey] = showing,
            [IsShownKey] = isShown,
        };

    public override string GetPrivacy() => privacy;

    /// <summary>
    /// Lets the player save the creation for himself until he has registered or his parents agree, because he may not publish it for everybody before.
    /// The switch stays as he has set it, and the line beside it says that only he sees the creation for now. A public one stays public.
    /// </summary>
    public void GoOnPrivately()
    {
        LetEdit();
        if (IsShown)
            return;

        waitsToBeShown = true;
        privacy = PrivacyStatusStrings.Private;
        ShowWhatIsMissing();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "publish_ugc_popup";
    }

    protected override void SetUpUI()
    {
        base.SetUpUI();
        privacyToggle = Part<ToggleUI>(Everybody);
        publicSwitchText = Part<TextUI>(EverybodyMaySeeIt);
        limitsText = Part<TextUI>(HowManyToday);
        whyNotText = Part<TextUI>(WhyNot);
        hasInfo = Show(whyNotText, ToggleInfoTextKey);
        hasLimitsText = Show(limitsText, LimitsTextKey) && !hasInfo;

        SelectPrivacy(AllowPrivacyToggle && Missing is null && Parameter<string>(PrivacyKey) == PrivacyStatusStrings.Public);
        privacyToggle.Toggle.Changed.Add(OnPrivacyToggle);
        this.Listen<StandingEvent>(_ => OnStanding());
        IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_create_19_PublishMovieButton);
    }

    private bool Show(TextUI text, string parameter)
    {
        var value = Parameter<string>(parameter);
        text.Visible = !string.IsNullOrEmpty(value);
        text.SetText(value);
        return text.Visible;
    }

    private void SelectPrivacy(bool isPublic)
    {
        privacyToggle.Toggle.SetSilently(isPublic);
        SetPrivacy(isPublic);
    }

    private void SetPrivacy(bool isPublic)
    {
        waitsToBeShown = false;
        privacy = isPublic ? PrivacyStatusStrings.Public : PrivacyStatusStrings.Private;
        ShowWhatIsMissing();
        limitsText.Visible = hasLimitsText && isPublic && Missing is null;

        // Only what the player can't have looks pale, not what he has not ticked.
        var isWithinReach = isPublic || (AllowPrivacyToggle && Missing is null);
        App.Tweens.Kill(publicSwitchText.Text);
        publicSwitchText.Text.TweenColor(publicSwitchText.Text.Color with { A = isWithinReach ? 1f : PaleAlpha }, FadeSeconds);
    }

    private void ShowWhatIsMissing()
    {
        if (hasInfo)
            return;

        var line = LineBesideSwitch;
        whyNotText.Visible = line is not null;
        whyNotText.SetLocalizeKey(line?.Key, line?.Arguments);
    }

    /// <summary>A player who wanted to show his creation to everybody may have registered for it while the popup is open.</summary>
    private void OnStanding()
    {
        if (waitsToBeShown && Missing is not null)
        {
            ShowWhatIsMissing();
            return;
        }

        var isShownNow = waitsToBeShown;
        SetPrivacy(privacyToggle.Toggle.IsOn);
        if (isShownNow)
            PrivacyChosen?.Invoke(privacy);
    }

    private void OnPrivacyToggle(bool isOn)
    {
        if (AllowPrivacyToggle)
        {
            SetPrivacy(isOn);
            PrivacyChosen?.Invoke(privacy);
        }
        else if (isOn)
        {
            privacyToggle.Toggle.SetSilently(false);
            Parameter<Action>(DisallowedPrivacyCallbackKey)?.Invoke();
        }

        Complete(IntroQuestId.intro_quest_2022_dressup_1_LooksPrivacyContainer);
    }
}
