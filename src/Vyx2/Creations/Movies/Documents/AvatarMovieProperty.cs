namespace Vyx2.Creations;

/// <summary>The role that an avatar plays in a movie.</summary>
public sealed class AvatarMovieProperty
{
    public Color Color = EditRolePopup.GetRandomColor();
    public string? AvatarActorName;

    /// <summary>Index of the role's slot in the list of the cast.</summary>
    public int CastSlotIndex;

    /// <summary>Raised when the name or the colour has changed.</summary>
    public event Action? OnChanged;

    public void TellChange() => OnChanged?.Invoke();
}
