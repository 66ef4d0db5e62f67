namespace Vyx2.Rooms;

/// <summary>
/// Marks colliders of a decoration, for example the bow of a statue. A click on whatever stands at the same place as the decoration counts as a click on
/// the decoration.
/// </summary>
public sealed class ClickedWithWearer : Component;
