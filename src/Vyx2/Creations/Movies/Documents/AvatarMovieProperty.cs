namespace Vyx2.Creations;

/// <summary>The role that an avatar plays in a movie.</summary>
public sealed class AvatarMovieProperty
{
    public Color Color = EditRolePopup.GetRandomColor();
    public string? AvatarActorName;

    /// <summary>Its place in the list of the cast.</summary>
    public int CastSlotIndex;

    /// <summary>Name or colour is another.</summary>
    public event Action? OnChanged;

    public void TellChange() => OnChanged?.Invoke();
}
