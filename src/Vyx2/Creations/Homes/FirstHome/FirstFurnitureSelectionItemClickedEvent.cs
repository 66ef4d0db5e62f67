namespace Vyx2.Creations;

/// <summary>The cell is <see cref="FirstFurnitureSelectionItemRenderer.LatestClickedRenderer"/>.</summary>
public sealed class FirstFurnitureSelectionItemClickedEvent : EventBase;
