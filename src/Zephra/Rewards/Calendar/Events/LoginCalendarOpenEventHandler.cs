using Zephra.UI;

namespace Zephra.Rewards;

public class LoginCalendarOpenEventHandler(IViewManager viewManager, ILoginCalendarController controller, IEventBus eventBus)
    : OpenViewEventHandler<LoginCalendarOpenEvent>(viewManager)
{
    protected IEventBus Bus { get; } = eventBus;

    /// <summary>The template of one goal in the list.</summary>
    protected virtual string RendererTemplateAddress => "zep_login_cal_goal_item_renderer";

    public override void Execute(LoginCalendarOpenEvent eventItem) => Open().Detach("The login calendar did not open");

    /// <summary>Null where nothing has opened; the player or the log has been told why.</summary>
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
            // The player has gone elsewhere.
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

            // With its cells at hand the window is full when it appears.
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
