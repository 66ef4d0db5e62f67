using System.Collections;

namespace Zephra.UI;

/// <summary>Shows models with renderers. Callbacks create the renderers, take them back and give them their models.</summary>
public interface IItemRendererView
{
    event ItemRendererEventHandler? RendererClicked;

    /// <summary>The parent of the renderers.</summary>
    RectTransform Container { get; }

    IList ModelsSource { get; }

    Func<IItemRenderer>? MakeRenderer { set; }

    Action<IItemRenderer>? UnmakeRenderer { set; }

    /// <summary>Makes a renderer show the model at an index.</summary>
    Action<IItemRenderer, int>? BindRenderer { set; }

    /// <summary>The index of the selected model; -1 for none.</summary>
    int SelectedIndex { get; }
}
