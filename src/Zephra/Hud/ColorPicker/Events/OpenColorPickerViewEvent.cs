using Zephra.Avatars;
using Zephra.UI;

namespace Zephra.Hud;

/// <summary>Opens the colour picker for one thing. Every choice is written into the layers at once.</summary>
public sealed class OpenColorPickerViewEvent(
    ColorPalette[] colorPalettes, ColorLayerModel[] colorLayers, Transform? parent,
    bool hideCloseButton = false, Action? closeButtonAction = null, bool allowCustomColor = true, bool ignoreVipColors = false) : EventBase
{
    public ColorPalette[] ColorPalettes { get; } = colorPalettes;

    public ColorLayerModel[] ColorLayers { get; } = colorLayers;

    public Transform? Parent { get; } = parent;

    /// <summary>Whether the editor for any colour is offered.</summary>
    public bool AllowCustomColor { get; } = allowCustomColor;

    /// <summary>Lets everybody keep a colour of the editor, not only members.</summary>
    public bool IgnoreVipColors { get; } = ignoreVipColors;

    /// <summary>True where the opener shows a close button of his own, so that the picker hides its done button.</summary>
    public bool ShowCloseButton { get; } = hideCloseButton;

    /// <summary>What the done button does in place of closing the picker.</summary>
    public Action? CloseButtonAction { get; } = closeButtonAction;
}
