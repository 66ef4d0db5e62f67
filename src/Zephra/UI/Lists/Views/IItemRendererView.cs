using System.Collections;

namespace Zephra.UI;

/// <summary>Shows models with renderers that callbacks make, take back and bind.</summary>
public interface IItemRendererView
{
    event ItemRendererEventHandler? RendererClicked;

    /// <summary>Where the renderers stand.</summary>
    RectTransform Container { get; }

    IList ModelsSource { get; }

    Func<IItemRenderer>? MakeRenderer { set; }

    Action<IItemRenderer>? UnmakeRenderer { set; }

    /// <summary>Gets a renderer and the place of the model that it shows from now on.</summary>
    Action<IItemRenderer, int>? BindRenderer { set; }

    /// <summary>-1 for none.</summary>
    int SelectedIndex { get; }
}
