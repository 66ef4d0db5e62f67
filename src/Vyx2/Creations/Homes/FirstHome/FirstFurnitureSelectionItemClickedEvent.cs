namespace Vyx2.Creations;

/// <summary>The player has clicked a piece of furniture, shown by <see cref="FirstFurnitureSelectionItemRenderer.LatestClickedRenderer"/>.</summary>
public sealed class FirstFurnitureSelectionItemClickedEvent : EventBase;
