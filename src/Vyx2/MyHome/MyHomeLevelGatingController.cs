namespace Vyx2.MyHome;

/// <summary>Decides whether a player may have a home yet.</summary>
public static class MyHomeLevelGatingController
{
    /// <summary>Goes to the player's home, or lets him choose his first one.</summary>
    public static Task ClickedMyHomeButton(string? profileId) => throw new NotImplementedException();
}
