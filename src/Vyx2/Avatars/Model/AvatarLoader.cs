namespace Vyx2.Avatars;

/// <summary>Loads a player's avatar and gives it to the components beside it.</summary>
public abstract class AvatarLoader : Component
{
    /// <summary>False where the player has no avatar that could be loaded.</summary>
    public abstract Task<bool> LoadModel(string profileId, CancellationToken token);
}
