using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>
/// Opens a screen inside another one that surrounds it. Both appear when both have loaded. If one closes or fails, the other closes
/// too.
/// </summary>
public sealed class LoadLayoutWithLoadable
{
    private UILoadable layout = null!;
    private UILoadable ui = null!;

    public int LoadCount { get; private set; }

    public TContent Execute<TLayout, TContent>(string layer, Dictionary<string, object?>? parameters = null)
        where TLayout : UILoadable, IContainerLayout
        where TContent : UILoadable
    {
        var screens = Managers.UIManager;
        var open = App.Scenes.FindAll<TLayout>().Find(frame => frame.AssetState is not (LoadableState.Destroying or LoadableState.Destroyed));
        layout = open is null ? screens.Open<TLayout>(layer) : screens.MoveToLayer(open, layer, int.MaxValue);
        ui = screens.Open<TContent>(parameters: parameters, showAtStart: false);
        layout.GetOrAdd<Occupant>().Screen = ui;

        layout.Closed += OnLayoutGone;
        layout.Loaded += OnLoaded;
        ui.Loaded += OnLoaded;
        ui.Failed += OnContentGone;
        (ui as IClosable)?.OnClosed += _ => OnContentGone(ui);
        return (TContent)ui;
    }

    public void Clean()
    {
        layout.Closed -= OnLayoutGone;
        layout.Loaded -= OnLoaded;
        ui.Loaded -= OnLoaded;
        ui.Failed -= OnContentGone;
    }

    private void OnLoaded(UILoadable screen)
    {
        if (++LoadCount < 2)
            return;

        if (layout.OverlaySettings is { CloseOnClick: true })
            ui.OverlaySettings?.CloseOnClick = true;
        UIUtility.MoveUiIntoContainer(layout.GetComponentById(((IContainerLayout)layout).GetContainerGUID()), ui);
        ui.Visible = true;
    }

    private void OnLayoutGone(UILoadable frame) => ui.Close();

    /// <summary>
    /// Closes the surrounding screen, unless it already contains another one. This is possible because a closed screen raises its
    /// event with a delay.
    /// </summary>
    private void OnContentGone(UILoadable content)
    {
        Clean();
        if (layout.IsAlive() && layout.Get<Occupant>()?.Screen == content)
            layout.Close();
    }

    private sealed class Occupant : Component
    {
        public UILoadable? Screen { get; set; }
    }
}
