using Vyx2.MiniGames;
using Vyx2.Quests;
using Vyx2.Rewards;
using Vyx2.Rooms;
using Zephra.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Invites guests to register, completes the matching steps of the intro quest, and shows the reward at the end.</summary>
public sealed class RegistrationEventHandlerOverride : RegistrationEventHandler
{
    private const string DefaultHeadline = "VYX2_PREREGISTRATION_HEADLINE";

    protected override void HandlePreRegistration(RegistrationEvent e)
    {
        base.HandlePreRegistration(e);
        if (Current.Profile?.IsGuest() == true)
            Offer(e.PreRegistrationPayload!);
        else if (e.PreRegistrationPayload!.Wish is { } wish)
            ShowWayOut(wish).Detach("It is not known what the player may do");
    }

    protected override void HandleResumeRegistration(RegistrationEvent e) => ResumeInARoom(e).Detach("A registration did not go on");

    protected override void HandleValidateUserAge(RegistrationEvent e)
    {
        base.HandleValidateUserAge(e);
        Complete(IntroQuestId.intro_quest_2024_be_social_registration_year);
    }

    protected override void HandleMonthSelected(RegistrationEvent e)
    {
        base.HandleMonthSelected(e);
        Complete(IntroQuestId.intro_quest_2024_be_social_registration_month);
    }

    protected override void HandleSetParentEmail(RegistrationEvent e)
    {
        base.HandleSetParentEmail(e);
        Complete(IntroQuestId.intro_quest_2024_be_social_registration_parent_email);
    }

    protected override void HandleRegistrationSuccessful(RegistrationEvent e)
    {
        base.HandleRegistrationSuccessful(e);
        Complete(IntroQuestId.intro_quest_2024_be_social_registered_user);
    }

    protected override void HandleRegistrationFlowDone(RegistrationEvent e)
    {
        base.HandleRegistrationFlowDone(e);
        Complete(IntroQuestId.intro_quest_2024_be_social_registration_completed);
    }

    protected override void HandleRegistrationSuccessPopupClosed(RegistrationEvent e)
    {
        base.HandleRegistrationSuccessPopupClosed(e);
        EventBus.Instance.Publish(new CollectsEvent(CollectsEventType.SHOW_COLLECTS, "welcome_gift_collects"));
        ServiceLocator.GetInstance<IGenericRewardPopups>().ShowUnseenAchievements();
    }

    protected override void HandleRegistrationCancelled()
    {
        base.HandleRegistrationCancelled();
        Controllers.Get<RegistrationFlowController>().OnCancelled();
    }

    /// <summary>
    /// Behind the many questions for a guest a game would go on, and its next round would begin without him. Everybody else has at most one to answer, and
    /// plays on afterwards.
    /// </summary>
    private async Task ResumeInARoom(RegistrationEvent e)
    {
        if (MiniGameHelper.IsPlayingAnyMiniGame() && AccountGate.StandingFor(Wish.Chat) == Standing.Guest)
            await new RoomJoiner().Return();
        base.HandleResumeRegistration(e);
    }

    private static void Offer(PreRegistrationPayload reason)
    {
        var headline = string.IsNullOrEmpty(reason.Title) ? DefaultHeadline : reason.Title;
        App.Scenes.FindAll<PreRegistrationPopup>().ForEach(former => former.GiveWay());
        Managers.UIManager.Open<PreRegistrationPopup>(reason.Layer, parameters: PreRegistrationPopup.CreateParametersObject(reason.Type, headline, reason.Wish));
    }

    /// <summary>
    /// Continues a registration that was begun but not completed, for example because the player's parents have to agree. Who has to wait is told why.
    /// </summary>
    private static async Task ShowWayOut(Wish wish)
    {
        try
        {
            await AccountGate.BecomeSure(SessionEnd);
        }
        catch (ServiceException)
        {
            // The player is asked again another time.
            return;
        }

        switch (AccountGate.StandingFor(wish))
        {
            case Standing.Allowed:
                break;
            case Standing.Muted:
                await ProfileManager.Instance.CheckSanctions(Current.Profile!, SessionEnd);
                break;
            case Standing.Refused:
                TellOfRefusal(wish);
                break;
            default:
                EventBus.Instance.Publish(new RegistrationEvent(
                    RegistrationEventType.RESUME_REGISTRATION_STATUS, new RegistrationPayload { ParentsReason = wish.ParentsReason }));
                break;
        }
    }

    /// <summary>Who reads this need not be told of the answer a second time.</summary>
    private static void TellOfRefusal(Wish wish)
    {
        Controllers.Get<ParentsAnswerController>().Forget();
        GenericPopupBuilder.Create()
            .WithHeader("ZEP_PARENTS_SAID_NO_TITLE")
            .WithBody(wish.ParentsReason!)
            .WithSecondBody("ZEP_PARENTS_SAID_NO_WAY_BACK")
            .WithAcceptButton("OK")
            .WithCloseOnOverlayClick()
            .Build()
            .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, SessionEnd)
            .Detach("The player was not told that his parents want him to wait");
    }

    private static void Complete(IntroQuestId step) =>
        IntroQuest.TryComplete(SessionEnd, step).Detach($"The step {step} of the intro quest was not completed");
}
