/*
 * Sends a greeting to another player and shows the player why it failed, if it did. Execute starts
 * Send without waiting for it. Send calls the controller, then publishes the success event or
 * turns the exception into a popup or a NotEnoughHardCurrencyEvent. In each case
 * GreetingClaimFinishEvent is published at the end.
 */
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
            await controller.SendGreeting(Target.Id!, greetingType, SessionEnd);
            eventBus.Publish(new SendGreetingSucceededEvent(Target.Id!, greetingType));
        }
        catch (NotEnoughCurrencyException)
        {
            Managers.AnalyticsPathManager.StartPath(QuillfenPathConstants.PATH_VIP, "send_greeting_button", QuillfenPathConstants.CLIENT_SOURCE_GAME);
            eventBus.Publish(new NotEnoughHardCurrencyEvent());
        }
        catch (GreetingFailedException e)
        {
            // The reason is text, so it is compared with the names of the ResponseType members; a
            // null or other reason gets the general refusal. The popup's task is awaited, so the
            // finish event comes only after it has ended.
            await (e.Reason switch
            {
                nameof(ResponseType.FailedNoMoreGreetingsAllowed) =>
                    Explain("VYX2_SPECIAL_GREETING_COOLDOWN", greetingType, DateFormat.FormatDuration(TimeSpan.FromSeconds(e.NextGreetingSecondsRemaining))),
                nameof(ResponseType.FailedReceiverHasLeft) => Explain("USER_DELETED"),
                _ => Explain("VYX2_SPECIAL_GREETING_REFUSED", Target.Name ?? ""),
            });
        }
        catch (ServiceException)
        {
            GenericPopupHelper.ShowPopup("VYX2_SOMETHINGWENTWRONG", "VYX2_PLEASETRYLATER", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
        }
        finally
        {
            // Stands in finally so that listeners learn of the end even if an exception that isn't
            // caught above leaves the method.
            eventBus.Publish(new GreetingClaimFinishEvent(greetingType));
        }
    }

    private static Task Explain(string text, params object[] values) => GenericPopupBuilder.Create()
        .WithBody(text, values)
        .WithAcceptButton("OK")
        .Build()
        .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None);
}
