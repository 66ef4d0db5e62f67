namespace Vyx2.Avatars;

/// <summary>What rooms, shops and creations tell an avatar.</summary>
public sealed class AvatarController : ZephraBehaviour;
