using Zephra.UI;

namespace Zephra.Rewards;

public class LoginCalendarOpenEventHandler(IViewManager viewManager, ILoginCalendarController controller, IEventBus eventBus)
    : OpenViewEventHandler<LoginCalendarOpenEvent>(viewManager)
{
    protected IEventBus Bus { get; } = eventBus;

    /// <summary>The asset key of the template for one goal.</summary>
    protected virtual string RendererTemplateAddress => "zep_login_cal_goal_item_renderer";

    public override void Execute(LoginCalendarOpenEvent eventItem) => Open().Detach("The login calendar did not open");

    /// <summary>Gives null if the calendar could not be opened. The reason was then shown to the player or written to the log.</summary>
    protected async Task<LoginCalendarView?> Open()
    {
        try
        {
            if (await controller.GetLoginCalendar() is { } calendar)
                return await Show(calendar);

            Report.Error("Login Calendar data is null");
        }
        catch (ServiceException)
        {
            Bus.Publish(new GenericErrorPopupEvent());
        }
        catch (OperationCanceledException)
        {
            // The player has left the screen meanwhile.
        }
        catch (Exception e)
        {
            Report.Exception(e);
        }

        return null;
    }

    private async Task<LoginCalendarView?> Show(ILoginCalendar calendar)
    {
        var model = ViewModelFactory.Create<LoginCalendarViewModel>();
        LoginCalendarView? view = null;
        try
        {
            model.WithContext(calendar);

            // Loads the template of the goals first, so that the window is not empty when it appears.
            using var cells = Managers.AssetManager.LoadAssetAsync<Template>(RendererTemplateAddress);
            await cells;
            view = await ViewManager.OpenTemplateAsync<LoginCalendarView>("zep_login_cal_main", nameof(UIConfig.FixedLayers.Back), CancellationToken.None);
            if (view is null)
                return null;

            await view.SetRewardRendererTemplateName(RendererTemplateAddress).WaitAsync(view.Lifetime);
            view.ViewModel = model;
            return view;
        }
        finally
        {
            if (view?.ViewModel is null)
            {
                model.Dispose();
                view?.Close();
            }
        }
    }
}
