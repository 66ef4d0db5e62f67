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
    private UILoadable? spinner;
    private PublishUgcPopup? publishPopup;

    protected virtual string PopupTitleKey => Kind.PublishKey;

    protected virtual string PopupDescriptionKey => Kind.TitleHintKey;

    protected virtual string QuillfenLocationKey => Kind.Origin;

    protected virtual string DailyLimitsLastText => "VYX2_UGC_DAILYLIMIT_LASTTEXT";

    protected virtual string DailyLimitsFirstText => Kind.LimitOfDayKey;

    protected virtual string DailyLimitsSecondText => Kind.LeftTodayKey;

    private StudioKind Kind => CreationKinds.Find(GetUGCType())!.Studio!;

    protected abstract VIPGatingEventType DailyLimitVIPGatingEventType { get; }

    /// <summary>Whether the creation is already public, so that saving it does not count towards the daily limit.</summary>
    protected virtual bool IsPublicAlready => false;

    public virtual void Dispose()
    {
        UIUtility.Close(ref publishPopup);
        CloseSpinner();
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

    /// <summary>
    /// Asks for title and privacy. A player who has to register before he can publish can do so, or keep the creation private. If other code closes
    /// the popup, that counts as cancelled.
    /// </summary>
    protected async Task<(string? Title, string? Privacy, bool IsConfirmed)> AskForTitleAndPrivacy(ContainerUI container, CancellationToken token)
    {
        await LoadSpinner(container, token);
        var limits = await Services.UgcService!.GetDailyLimitsAsync(Current.Profile!.Id!, GetUGCType()!, token);
        publishPopup = await LoadPublishPopup(container, limits, token);
        CloseSpinner();

        var answer = await WaitForPublishPopup(publishPopup, token);
        while (await RegistrationNeeded(answer, token))
        {
            publishPopup.GoOnPrivately();
            answer = await WaitForPublishPopup(publishPopup, token);
        }

        UIUtility.Close(ref publishPopup);
        return answer;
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
    private async Task<bool> RegistrationNeeded((string? Title, string? Privacy, bool IsConfirmed) answer, CancellationToken token)
    {
        if (!ShowsSomethingNew(answer.Title, answer.Privacy))
            return false;

        if (!IsPublicAlready || AccountGate.StandingFor(Kind.Showing) != Standing.Muted)
            return !await AccountGate.Pass(Kind.Showing, token, QuillfenLocationKey);

        NotSavedPopup.OpenForNewWords();
        return true;
    }

    /// <summary>A new title counts as nothing new while parents keep the creation from others.</summary>
    private bool ShowsSomethingNew(string? title, string? privacy)
    {
        if (privacy != PrivacyStatusStrings.Public)
            return false;

        return !IsPublicAlready || (title != GetTitle() && !UGCHelper.AreHiddenByParents);
    }

    private static async Task<(string? Title, string? Privacy, bool IsConfirmed)> WaitForPublishPopup(PublishUgcPopup popup, CancellationToken token)
    {
        (string? Title, string? Privacy, bool IsConfirmed)? answer = null;
        popup.OnPublishPressed += (title, privacy) => answer = (title, privacy, true);
        popup.OnCancelPressed += () => answer = (null, null, false);
        await App.Loop.Until(() => answer is not null || !popup.IsOpen(), token);
        return answer ?? default;
    }

    private async Task<PublishUgcPopup> LoadPublishPopup(ContainerUI container, UGCDailyLimitsData limits, CancellationToken token)
    {
        var limitsText = IsPublicAlready ? null : DailyLimits.Describe(limits, DailyLimitsFirstText, DailyLimitsSecondText, DailyLimitsLastText);
        var parameters = PublishUgcPopup.CreateParameters(
            PopupTitleKey, PopupDescriptionKey, GetTitle(), GetPrivacy(), IsPublicAlready || !limits.IsReached, "", limitsText, OnDailyLimitsReached, Kind.Showing,
            IsPublicAlready);
        var popup = publishPopup = Managers.UIManager.Open<PublishUgcPopup>(nameof(UIConfig.FixedLayers.Back), parameters: parameters);
        popup.TitleTyped += KeepTitle;
        popup.PrivacyChosen += KeepPrivacy;
        UIUtility.MoveUiIntoContainer(container, popup);
        return await popup.WaitUntilLoaded(token);
    }

    private void OnDailyLimitsReached() => EventBus.Instance.Publish(new VIPGatingEvent(DailyLimitVIPGatingEventType));
}
