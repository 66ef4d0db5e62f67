using Zephra.Account;
using Zephra.Net;
using Zephra.Shops;
using Zephra.UI;

namespace Zephra.Rewards;

/// <summary>A goal of the calendar. The player can claim it, or buy the days that he lacks for it.</summary>
public sealed class GoalViewModel : ViewModel
{
    private const string OpenPreviewPopupKey = "open_preview_popup";

    /// <summary>Seconds after which a claim ends without the item's popup: the notice that opens the popup may be lost with the connection.</summary>
    private const double LongestWaitForItem = 15;

    private readonly ILoginCalendarController controller;
    private readonly IEventBus eventBus;
    private readonly PropertyBinding statusBinding;
    private readonly HashSet<string> finishedBeforeAnswer = [];
    private Action? claimCallback;

    public GoalViewModel(
        LoginCalendarGoal goal, int progress, string calendarMonthName, int skipDayPriceHard, ILoginCalendarController controller, IEventBus eventBus)
    {
        Goal = goal;
        Progress = progress;
        CalendarMonthName = calendarMonthName;
        SkipDayPriceHard = skipDayPriceHard;
        (this.controller, this.eventBus) = (controller, eventBus);
        (DaysUntilClaim, ItemReward) = (goal.TargetValue - progress, goal.ItemReward);
        BuyDaysCommand = new RelayCommand(BuyDays, () => CanBuyDays() && !IsBuying);
        statusBinding = new PropertyBinding(goal, nameof(goal.Status));
        statusBinding.To(() => Status = goal.Status);
        Listen<StandingEvent>(eventBus, _ => BuyDaysCommand.RaiseCanExecuteChanged());
    }

    public LoginCalendarGoal Goal { get; }

    public string GoalId => Goal.GoalId;

    public int TargetValue => Goal.TargetValue;

    public CurrencyReward? CurrencyReward => Goal.CurrencyReward;

    public string? XpReward => Goal.XpReward;

    public object? ItemReward { get; set => SetField(ref field, value); }

    /// <summary>The calendar's progress in days when this model was made.</summary>
    public int Progress { get; }

    public int DaysUntilClaim { get; private set => SetField(ref field, value); }

    public int SkipDayPriceHard { get; private set => SetField(ref field, value); }

    /// <summary>The price of all missing days together.</summary>
    public int Price => SkipDayPriceHard * DaysUntilClaim;

    public string CalendarMonthName { get; private set => SetField(ref field, value); }

    public LoginCalendarGoalState Status { get; private set => SetField(ref field, value); }

    public bool Selected { get; set => SetField(ref field, value); }

    /// <summary>Whether this is the month's last goal.</summary>
    public bool IsSpecialReward { get; set => SetField(ref field, value); }

    /// <summary>The goal's position in the row, from 0 for the first to 1 for the last.</summary>
    public float PositionIndicator { get; set; } = 1f;

    /// <summary>Whether the goal's preview was opened to buy days, not just to look.</summary>
    public bool Skipping { get; set; }

    /// <summary>The collect type of the reward whose item is still on its way to the player.</summary>
    public string PendingRewardType { get; private set; } = "";

    public ICommand BuyDaysCommand { get; }

    private bool IsBuying
    {
        get;
        set
        {
            field = value;
            BuyDaysCommand.RaiseCanExecuteChanged();
        }
    }

    /// <summary>
    /// Makes a model for a preview, which disposes it on closing. The preview also closes at midnight, since the number of missing
    /// days changes then.
    /// </summary>
    public GoalViewModel Copy()
    {
        var copy = new GoalViewModel(Goal, Progress, CalendarMonthName, SkipDayPriceHard, controller, eventBus);
        copy.Listen<NewDayEvent>(eventBus, _ => copy.Close());
        return copy;
    }

    /// <summary>Days are only sold to who may claim what they bring.</summary>
    public bool CanBuyDays() => Status is (LoginCalendarGoalState.Incomplete or LoginCalendarGoalState.Unclaimable) && AccountGate.IsOpen(Wish.ClaimFromCalendar);

    /// <summary>Whether the goal can be claimed. If the player has too few days for it, this also opens the goal's preview.</summary>
    public bool CanClaim()
    {
        if (Status == LoginCalendarGoalState.Incomplete)
            Preview();
        else if (Status == LoginCalendarGoalState.Unclaimable)
            PreviewUnclaimable();
        return Status == LoginCalendarGoalState.Completed;
    }

    public void Preview() => OpenPreview(new LoginCalendarOpenGoalPreviewEvent(this));

    public void PreviewUnclaimable() => OpenPreview(new LoginCalendarOpenUnclaimablePreviewEvent(this));

    /// <param name="callback">Called once, when the claim has finished or failed.</param>
    /// <param name="cancellationToken">Cancels the request.</param>
    public void Claim(Action? callback, CancellationToken cancellationToken)
    {
        claimCallback = callback;
        finishedBeforeAnswer.Clear();
        RunClaim(cancellationToken).Detach("A goal of the login calendar was not claimed");
    }

    /// <summary>Ends the claim now, unless the popup of an item is still to come.</summary>
    public void TryFinishImmediately()
    {
        if (CurrencyReward is not null || ItemReward is null || finishedBeforeAnswer.Contains(PendingRewardType))
            Finish();
    }

    public void TryFinish(string collectType)
    {
        if (PendingRewardType.Length == 0)
            finishedBeforeAnswer.Add(collectType);
        else if (collectType == PendingRewardType)
            Finish();
    }

    public void Finish()
    {
        PendingRewardType = "";
        Status = LoginCalendarGoalState.Claimed;
        EndClaim();
    }

    public void BuyDays()
    {
        if (IsBuying)
            return;

        if (Price > DataModels.Get<Wallet>().GetAmount(Currencies.Hard))
            eventBus.Publish(new NotEnoughHardCurrencyEvent());
        else
            RunPurchase().Detach("No days were bought");
    }

    public override void Dispose()
    {
        statusBinding.Dispose();
        base.Dispose();
    }

    private void OpenPreview(EventBase open)
    {
        Skipping = false;
        eventBus.Publish(open);
        LoginCalendarAnalytics.Send(eventBus, OpenPreviewPopupKey);
    }

    private async Task RunClaim(CancellationToken token)
    {
        if (await SendClaim(token) is not { Length: > 0 } reward)
            return;

        PendingRewardType = reward;
        eventBus.Publish(new LoginCalendarTrackClaimEvent(this));
        TryFinishImmediately();
        if (PendingRewardType.Length == 0)
            return;

        await App.Loop.Seconds(LongestWaitForItem, token);
        TryFinish(reward);
    }

    private async Task<string?> SendClaim(CancellationToken token)
    {
        try
        {
            if (await controller.ClaimLoginCalendarReward(GoalId, token) is { Length: > 0 } reward)
                return reward;

            eventBus.Publish(new GenericErrorPopupEvent());
            EndClaim();
        }
        catch (UserNotRegisteredServiceException)
        {
            EndClaim();
            eventBus.Publish(new LoginCalendarUserNotRegisteredEvent());
        }
        catch (ServiceException e) when (e is ServiceGoneException || Status == LoginCalendarGoalState.Claimed)
        {
            EndClaim();
        }
        catch (Exception e)
        {
            EndClaim();
            Report.Exception(e, nameof(controller.ClaimLoginCalendarReward));
            if (e is ServiceException)
                eventBus.Publish(new GenericErrorPopupEvent());
        }

        return null;
    }

    private void EndClaim()
    {
        var callback = claimCallback;
        claimCallback = null;
        callback?.Invoke();
    }

    /// <summary>Runs to its end even if the preview closes, since the player may already have paid.</summary>
    private async Task RunPurchase()
    {
        IsBuying = true;
        eventBus.Publish(new LoginCalendarBuyingDaysEvent());
        var isBought = await SendPurchase();
        IsBuying = false;
        eventBus.Publish(isBought ? new LoginCalendarBoughtDaysEvent(DaysUntilClaim, Price) : new LoginCalendarDaysNotBoughtEvent());
        if (isBought)
            Close();
    }

    private async Task<bool> SendPurchase()
    {
        try
        {
            await controller.BuyDays(TargetValue, CancellationToken.None);
            return true;
        }
        catch (ServicePaymentRequiredException)
        {
            eventBus.Publish(new NotEnoughHardCurrencyEvent());
        }
        catch (ServiceGoneException)
        {
            // The month is over. The calendar changes to the new one by itself.
        }
        catch (OperationCanceledException)
        {
            // The player has logged out.
        }
        catch (Exception e)
        {
            GenericPopupHelper.ShowPopup("ZEP_ERROR_TITLE", "ZEP_GENERIC_LOGIN_ERROR", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
            Log.Exception(e, "No days were bought");
        }

        return false;
    }
}
