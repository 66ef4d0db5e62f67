using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Opens a screen inside a frame. It shows when both have loaded, and when one goes the other follows.</summary>
public static class LoadLayoutWithLoadable
{
    public static TContent Execute<TLayout, TContent>(string layer, Dictionary<string, object?>? parameters)
        where TLayout : UILoadable, IContainerLayout
        where TContent : UILoadable
    {
        var screens = Managers.UIManager;
        var layout = screens.GetFirstInstanceOf<TLayout>() is { } open ? screens.MoveToLayer(open, layer, int.MaxValue) : screens.Open<TLayout>(layer);
        var content = screens.Open<TContent>(parameters: parameters, showAtStart: false);
        content.Closed += _ => layout.Close();
        layout.Closed += _ => content.Close();
        layout.Loaded += _ => content.Loaded += _ =>
        {
            UIUtility.MoveUiIntoContainer(layout.GetComponentById(layout.GetContainerGUID()), content);
            content.Visible = true;
        };
        return content;
    }
}
