using Zephra.Analytics;
using Zephra.Shops;
using Zephra.UI;

namespace Zephra.Social;

public sealed class SendGreetingCommand(IGreetingController controller, IEventBus eventBus, IProfile target, string greetingType) : ProfileCommand(target)
{
    public override bool CanExecute() => !IsSelf;

    public override void Execute() => Send().Detach("A greeting was not sent");

    private async Task Send()
    {
        try
        {
            await controller.SendGreeting(Target.Id!, greetingType, CancellationToken.None);
            eventBus.Publish(new SendGreetingSucceededEvent(Target.Id!, greetingType));
        }
        catch (NotEnoughCurrencyException)
        {
            Managers.AnalyticsPathManager.StartPath(QuillfenPathConstants.PATH_VIP, "send_greeting_button", QuillfenPathConstants.CLIENT_SOURCE_GAME);
            eventBus.Publish(new NotEnoughHardCurrencyEvent());
        }
        catch (GreetingFailedException e) when (e.Reason == nameof(ResponseType.FailedNoMoreGreetingsAllowed))
        {
            await ShowCooldown(TimeSpan.FromSeconds(e.NextGreetingSecondsRemaining));
        }
        catch (Exception e) when (e is GreetingFailedException or ServiceException)
        {
            GenericPopupHelper.ShowPopup("VYX2_SOMETHINGWENTWRONG", "VYX2_PLEASETRYLATER", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
        }
        finally
        {
            eventBus.Publish(new GreetingClaimFinishEvent(greetingType));
        }
    }

    private Task ShowCooldown(TimeSpan wait) => GenericPopupBuilder.Create()
        .WithBody("VYX2_SPECIAL_GREETING_COOLDOWN", [greetingType, DateFormat.FormatDuration(wait)])
        .WithAcceptButton("OK")
        .Build()
        .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None);
}
