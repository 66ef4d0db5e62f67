using Zephra.Account;
using Zephra.Analytics;

namespace Vyx2.Quests;

/// <summary>Invites the player to register if he is a guest or has not finished his registration.</summary>
public sealed class IntroQuestOpenPreRegistration : WaitingUnit
{
    private readonly ValueInput<string> titleLocalesKey;
    private readonly ValueInput<string> descriptionLocalesKey;

    public IntroQuestOpenPreRegistration()
    {
        titleLocalesKey = AddValueInput("titleLocalesKey", "");
        descriptionLocalesKey = AddValueInput("descriptionLocalesKey", "");
    }

    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        if (await IsRegistered(end))
            return Exit;

        Managers.AnalyticsPathManager.TraversePath(QuillfenPathConstants.PATH_REGISTRATION, "intro_quest", QuillfenPathConstants.CLIENT_SOURCE_GAME);
        EventBus.Instance.Publish(new RegistrationEvent(RegistrationEventType.OPEN_PRE_REGISTRATION, new PreRegistrationPayload
        {
            Wish = Wish.Friends,
            Type = descriptionLocalesKey.Value,
            Title = titleLocalesKey.Value,
            Layer = "Back",
        }));
        return Exit;
    }

    /// <summary>Whether the player is registered. False if the server does not answer, so that he is invited.</summary>
    private static async Task<bool> IsRegistered(CancellationToken end)
    {
        try
        {
            await AccountGate.BecomeSure(end);
            return AccountGate.IsOpen(Wish.Friends);
        }
        catch (ServiceException)
        {
            return false;
        }
    }
}
