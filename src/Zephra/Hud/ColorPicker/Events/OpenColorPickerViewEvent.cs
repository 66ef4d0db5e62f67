using Zephra.Avatars;
using Zephra.UI;

namespace Zephra.Hud;

/// <summary>Opens the colour picker for a thing. Each choice changes the layers at once.</summary>
public sealed class OpenColorPickerViewEvent(
    ColorPalette[] colorPalettes, ColorLayerModel[] colorLayers, Transform? parent,
    bool hideCloseButton = false, Action? closeButtonAction = null, bool allowCustomColor = true, bool ignoreVipColors = false) : EventBase
{
    public ColorPalette[] ColorPalettes { get; } = colorPalettes;

    public ColorLayerModel[] ColorLayers { get; } = colorLayers;

    public Transform? Parent { get; } = parent;

    /// <summary>Whether the player can also mix colours in the editor.</summary>
    public bool AllowCustomColor { get; } = allowCustomColor;

    /// <summary>Whether everybody may keep a colour from the editor, not only members.</summary>
    public bool IgnoreVipColors { get; } = ignoreVipColors;

    /// <summary>True hides the picker's own done button, because the screen that opens it has a close button.</summary>
    public bool ShowCloseButton { get; } = hideCloseButton;

    /// <summary>Called by the done button; null closes the picker.</summary>
    public Action? CloseButtonAction { get; } = closeButtonAction;
}
