using Vyx2.Account;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The base of flows that ask, inside a screen, for the title and the privacy of a creation.</summary>
public abstract class PublishPopupSequence : IDisposable
{
    private const string ContainerLayout = "publish_ugc_container_generic";
    private const string PopupContainer = "45a4c50a-4e6b-448a-9dea-cae34c1a712d";

    private UILoadable? layout;
    private UILoadable? spinner;
    private PublishUgcPopup? publishPopup;

    protected virtual string PopupTitleKey => Kind.PublishKey;

    protected virtual string PopupDescriptionKey => Kind.TitleHintKey;

    protected virtual string QuillfenLocationKey => Kind.Origin;

    protected virtual string DailyLimitsLastText => "VYX2_UGC_DAILYLIMIT_LASTTEXT";

    protected virtual string DailyLimitsFirstText => Kind.LimitOfDayKey;

    protected virtual string DailyLimitsSecondText => Kind.LeftTodayKey;

    protected abstract VIPGatingEventType DailyLimitVIPGatingEventType { get; }

    /// <summary>The title under which everybody sees the creation already, so that saving it does not count towards the daily limit; null if it is not public.</summary>
    protected virtual string? PublicTitle => null;

    private StudioKind Kind => CreationKinds.Find(GetUGCType())!.Studio!;

    public virtual void Dispose()
    {
        UIUtility.Close(ref publishPopup);
        CloseSpinner();
        UIUtility.Close(ref layout);
        GC.SuppressFinalize(this);
    }

    protected abstract string? GetUGCType();

    protected abstract string? GetPrivacy();

    protected abstract string? GetTitle();

    /// <summary>Called whenever the player has changed the title, so that it can be kept with the unsaved work.</summary>
    protected virtual void KeepTitle(string title)
    {
    }

    /// <summary>Called whenever the player has changed the privacy, so that it is still chosen if he publishes later.</summary>
    protected virtual void KeepPrivacy(string privacy)
    {
    }

    /// <summary>Opens a screen that covers the others and has a place for the form.</summary>
    protected async Task<ContainerUI> OpenLayout(string layer, CancellationToken token)
    {
        layout = await Managers.UIManager.OpenByResourceId<UILoadable>(null, ContainerLayout, layer).WaitUntilLoaded(token);
        return layout.Part<ContainerUI>(PopupContainer);
    }

    /// <summary>
    /// Asks for title and privacy. A player who has to register before he can publish can do so, or keep the creation private. Gives null if he has cancelled.
    /// </summary>
    protected async Task<(string Title, string Privacy)?> AskForTitleAndPrivacy(ContainerUI container, CancellationToken token)
    {
        await LoadSpinner(container, token);
        var limits = await Services.UgcService!.GetDailyLimitsAsync(Current.Profile!.Id!, GetUGCType()!, token);
        publishPopup = Managers.UIManager.Open<PublishUgcPopup>(nameof(UIConfig.FixedLayers.Back), parameters: PublishUgcPopupTitleOnly.CreateParameters(CreateForm(limits)));
        publishPopup.TitleTyped += KeepTitle;
        publishPopup.PrivacyChosen += KeepPrivacy;
        UIUtility.MoveUiIntoContainer(container, publishPopup);
        await publishPopup.WaitUntilLoaded(token);
        CloseSpinner();

        var answer = await publishPopup.WaitForAnswer(token);
        while (answer is var (title, privacy) && await RegistrationNeeded(title, privacy, token))
        {
            publishPopup.GoOnPrivately();
            answer = await publishPopup.WaitForAnswer(token);
        }

        UIUtility.Close(ref publishPopup);
        return answer;
    }

    protected virtual PublishForm CreateForm(UGCDailyLimitsData limits)
    {
        var isShown = PublicTitle is not null;
        return new(PopupTitleKey, PopupDescriptionKey, GetTitle())
        {
            Privacy = GetPrivacy(),
            IsShown = isShown,
            Showing = Kind.Showing,
            Limits = isShown ? null : DailyLimits.Describe(limits, DailyLimitsFirstText, DailyLimitsSecondText, DailyLimitsLastText),
            Refuse = isShown || !limits.IsReached ? null : () => EventBus.Instance.Publish(new VIPGatingEvent(DailyLimitVIPGatingEventType)),
        };
    }

    protected async Task LoadSpinner(ContainerUI container, CancellationToken token)
    {
        spinner = Managers.UIManager.OpenByResourceId<UILoadable>(null, "spinner_screen", nameof(UIConfig.FixedLayers.Back));
        UIUtility.MoveUiIntoContainer(container, spinner);
        await spinner.WaitUntilLoaded(token);
    }

    protected void CloseSpinner() => UIUtility.Close(ref spinner);

    /// <summary>
    /// Offers the registration if the answer would show others something new: a creation that becomes public, or a new title of one that they see.
    /// Returns whether the player still lacks it.
    /// </summary>
    private async Task<bool> RegistrationNeeded(string title, string privacy, CancellationToken token)
    {
        // A new title is nothing new while parents keep the creation from others.
        if (privacy != PrivacyStatusStrings.Public || (PublicTitle is { } shown && (title == shown || UGCHelper.AreHiddenByParents)))
            return false;

        if (PublicTitle is null || AccountGate.StandingFor(Kind.Showing) != Standing.Muted)
            return !await AccountGate.Pass(Kind.Showing, token, QuillfenLocationKey);

        NotSavedPopup.OpenForNewWords();
        return true;
    }
}
