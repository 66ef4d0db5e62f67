namespace Vyx2.Rooms;

/// <summary>Marks actions that must be <see cref="RoomAction.Local"/> in every prop. The content packer sets this; the game does not check it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AlwaysLocalAttribute : Attribute;
