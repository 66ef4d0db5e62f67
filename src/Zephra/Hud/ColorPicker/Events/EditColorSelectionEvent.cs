namespace Zephra.Hud;

/// <summary>The player wants to change the selected colour in the editor.</summary>
public sealed class EditColorSelectionEvent : EventBase;
