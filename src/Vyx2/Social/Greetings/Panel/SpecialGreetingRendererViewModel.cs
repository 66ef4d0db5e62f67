/*
 * Backs one row of the greeting list: it exposes the cost, rewards, lock state and waiting time of
 * one greeting for one receiver, and sends it on command. WithContext has to run before the other
 * members are used, since the greeting and both profiles are null until then. Send only starts the
 * work; the outcome returns over the event bus, where a success raises GreetingSent and a finish
 * clears IsClaiming. A change of the greeting's cooldown recalculates RemainingTime.
 */
using System.ComponentModel;
using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Quests;
using Zephra.Analytics;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>A greeting for a certain player. Copies the rewards, because the shared definition changes with the next player.</summary>
public sealed class SpecialGreetingRendererViewModel(IGreetingController controller, IEventBus eventBus) : ViewModel
{
    private readonly CancellationTokenSource cts = new();
    private ISpecialGreeting greeting = null!;

    public event Action? GreetingSent;

    public Profile TheirProfile { get; private set; } = null!;

    public Profile MyProfile { get; private set; } = null!;

    public string GreetingType => greeting.Id;

    public int Cost => greeting.Cost;

    public int TheirMinLevel => greeting.ReceiverMinLevel;

    /// <summary>
    /// A receiver exactly at the minimum is not locked: with a minimum of 5, level 4 is locked and
    /// level 5 is open.
    /// </summary>
    public bool IsLocked => TheirProfile.Level < TheirMinLevel;

    /// <summary>
    /// Copied once in WithContext, as is MyFame; the cost, the minimum level and the currency
    /// rewards are read from the greeting at each access.
    /// </summary>
    public int TheirFame { get; private set; }

    public int MyFame { get; private set; }

    public int TheirSoftReward => greeting.ReceiverCurrencyReward.GetValueOrDefault(Currencies.Soft);

    public int MySoftReward => greeting.SenderCurrencyReward.GetValueOrDefault(Currencies.Soft);

    /// <summary>The seasonal currency; null if there is no season.</summary>
    public string? SeasonalCurrencyType { get; private set => SetField(ref field, value); }

    /// <summary>
    /// Depends on SeasonalCurrencyType, so the value can change when FindSeason completes. The
    /// notification comes from that property, not from this one.
    /// </summary>
    public int SenderSeasonalReward => greeting.SenderCurrencyReward.GetValueOrDefault(SeasonalCurrencyType ?? "");

    public int ReceiverSeasonalReward => greeting.ReceiverCurrencyReward.GetValueOrDefault(SeasonalCurrencyType ?? "");

    /// <summary>The time until the greeting can be sent again. It is set when the greeting was sent or refused; the view counts it down.</summary>
    public TimeSpan RemainingTime { get; set => SetField(ref field, value); }

    /// <summary>Whether the greeting is being sent.</summary>
    public bool IsClaiming { get; private set => SetField(ref field, value); }

    public ICommand SendGreetingCommand => field ??= new RelayCommand(Send);

    public ICommand<Transform> ShowUpsellCommand => field ??= new RelayCommand<Transform>(ShowUpsellPopup, _ => !MyProfile.IsMember);

    public SpecialGreetingRendererViewModel WithContext(Profile theirProfile, ISpecialGreeting specialGreeting)
    {
        // The greeting and the receiver are stored first, because the waiting time and the event
        // handlers below read them.
        greeting = specialGreeting;
        TheirProfile = theirProfile;
        MyProfile = Current.Profile!;
        (TheirFame, MyFame) = (greeting.ReceiverXpReward, greeting.SenderXpReward);
        RemainingTime = GreetingWait.Until(greeting, TheirProfile);
        // Not awaited, so the row can be used at once; the seasonal currency follows through its
        // change notification.
        FindSeason().Detach("The greeting does not know its seasonal reward");
        Listen<SendGreetingSucceededEvent>(eventBus, OnRewardReceived);
        Listen<GreetingClaimFinishEvent>(eventBus, OnSendComplete);
        greeting.PropertyChanged += OnGreetingChanged;
        return this;
    }

    public override void Dispose()
    {
        // The greeting is still null if the row is disposed before WithContext. Without this step
        // the greeting would keep a reference to the disposed row.
        greeting?.PropertyChanged -= OnGreetingChanged;
        cts.Cancel();
        base.Dispose();
    }

    private async Task FindSeason() => SeasonalCurrencyType = await SeasonalCurrencyHelper.GetActiveCurrencyName(cts.Token);

    private void Send()
    {
        // Set before Execute, so that a finish event published during that call is not overwritten
        // by a late true.
        IsClaiming = true;
        new SendGreetingCommand(controller, eventBus, TheirProfile, GreetingType).Execute();
    }

    private void ShowUpsellPopup(Transform? parent)
    {
        Managers.AnalyticsPathManager.StartPath(
            QuillfenPathConstants.PATH_VIP, VYX2QuillfenPathConstants.STEP_SPECIAL_GREETING_PANEL, QuillfenPathConstants.CLIENT_SOURCE_GAME);
        eventBus.Publish(new OpenGreetingUpsellEvent(GreetingType, parent));
    }

    private void OnGreetingChanged(object? sender, PropertyChangedEventArgs e)
    {
        if (e.PropertyName == nameof(ISpecialGreeting.CooldownCache))
            RemainingTime = GreetingWait.Until(greeting, TheirProfile);
    }

    private void OnRewardReceived(SendGreetingSucceededEvent e)
    {
        // Rows of other greetings listen to the same event bus, so the type picks out the row that
        // is meant.
        if (e.GreetingType == GreetingType)
            GreetingSent?.Invoke();
    }

    private void OnSendComplete(GreetingClaimFinishEvent e)
    {
        // IsClaiming is reset here and not by the success event.
        if (e.GreetingType == GreetingType)
            IsClaiming = false;
    }
}
