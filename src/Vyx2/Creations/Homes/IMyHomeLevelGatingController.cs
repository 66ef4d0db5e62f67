namespace Vyx2.Creations;

/// <summary>Decides whether a player may have a home yet.</summary>
public interface IMyHomeLevelGatingController
{
    /// <summary>Goes to the player's home, or lets him choose his first one.</summary>
    Task ClickedMyHomeButton(string? profileId);
}
