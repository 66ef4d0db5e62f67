using Engine.Tweens;
using Vyx2.Quests;
using Zephra.Account;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Asks for the title of a creation and for its privacy.</summary>
public sealed class PublishUgcPopup : PublishUgcPopupTitleOnly
{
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
    private Audience audience;

    /// <summary>Raised with the privacy whenever the player has changed it.</summary>
    public event Action<string>? PrivacyChosen;

    private enum Audience
    {
        OnlyHim,
        Everybody,

        /// <summary>Only he until he may show it, although the switch is on.</summary>
        EverybodyLater,
    }

    protected override string InputFieldId => "47405d03-1044-41d0-b496-5dc9117d25ec";

    protected override string CancelButtonId => "00bae326-c695-42e8-8edd-04195289133b";

    protected override string PublishButtonId => "2e05c2f5-d828-4c53-889d-04896c9fe256";

    protected override string TitleTextId => "bda9a0e6-973f-4175-abb8-ed4e0a86a099";

    /// <summary>What the player may not do yet if he has to register, or his parents have to agree, before others can see the creation.</summary>
    private Wish? Missing => !Form.IsShown && Form.Showing is { } showing && !AccountGate.IsOpen(showing) ? showing : null;

    private (string Key, object?[]? Arguments)? LineBesideSwitch =>
        Form.Refusal is { } refusal ? refusal
        : Form.IsShown ? audience == Audience.Everybody ? UGCHelper.LineForShown() : null
        : Missing is not { } showing ? null
        : audience == Audience.EverybodyLater ? (AccountGate.LaterLineFor(showing), null)
        : AccountGate.LineFor(showing);

    public override string GetPrivacy() => audience == Audience.Everybody ? PrivacyStatusStrings.Public : PrivacyStatusStrings.Private;

    /// <summary>
    /// Lets the player save the creation for himself until he has registered or his parents agree, because he may not publish it for everybody before.
    /// A public one stays public.
    /// </summary>
    public void GoOnPrivately()
    {
        LetEdit();
        if (Form.IsShown)
            return;

        audience = Audience.EverybodyLater;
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
        limitsText.SetText(Form.Limits);

        var isPublic = Form is { Refuse: null, Privacy: PrivacyStatusStrings.Public } && Missing is null;
        privacyToggle.Toggle.SetSilently(isPublic);
        SetAudience(isPublic);
        privacyToggle.Toggle.Changed.Add(OnPrivacyToggle);
        this.Listen<StandingEvent>(_ => OnStanding());
        IntroQuest.TryShowUi(IntroQuestId.intro_quest_2022_create_19_PublishMovieButton);
    }

    private void SetAudience(bool isPublic)
    {
        audience = isPublic ? Audience.Everybody : Audience.OnlyHim;
        ShowWhatIsMissing();
        limitsText.Visible = isPublic && Missing is null && !string.IsNullOrEmpty(Form.Limits);

        // Only what the player can't have looks pale, not what he has not ticked.
        var isWithinReach = isPublic || (Form.Refuse is null && Missing is null);
        App.Tweens.Kill(publicSwitchText.Text);
        publicSwitchText.Text.TweenColor(publicSwitchText.Text.Color with { A = isWithinReach ? 1f : PaleAlpha }, FadeSeconds);
    }

    private void ShowWhatIsMissing()
    {
        var line = LineBesideSwitch;
        whyNotText.Visible = line is not null;
        whyNotText.SetLocalizeKey(line?.Key, line?.Arguments);
    }

    /// <summary>A player who wanted to show his creation to everybody may have registered for it while the popup is open.</summary>
    private void OnStanding()
    {
        var hasWaited = audience == Audience.EverybodyLater;
        if (hasWaited && Missing is not null)
        {
            ShowWhatIsMissing();
            return;
        }

        SetAudience(privacyToggle.Toggle.IsOn);
        if (hasWaited)
            PrivacyChosen?.Invoke(GetPrivacy());
    }

    private void OnPrivacyToggle(bool isOn)
    {
        if (Form.Refuse is null)
        {
            SetAudience(isOn);
            PrivacyChosen?.Invoke(GetPrivacy());
        }
        else if (isOn)
        {
            privacyToggle.Toggle.SetSilently(false);
            Form.Refuse();
        }

        Complete(IntroQuestId.intro_quest_2022_dressup_1_LooksPrivacyContainer);
    }
}
