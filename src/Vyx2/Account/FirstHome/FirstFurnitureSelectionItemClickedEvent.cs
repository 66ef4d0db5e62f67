namespace Vyx2.Account;

/// <summary>The cell is <see cref="FirstFurnitureSelectionItemRenderer.LatestClickedRenderer"/>.</summary>
public sealed class FirstFurnitureSelectionItemClickedEvent : EventBase;
