namespace Vyx2.Rooms;

/// <summary>Marks actions that must be <see cref="RoomAction.Local"/> in every prop. The packer sees to it; the game does not look.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AlwaysLocalAttribute : Attribute;
