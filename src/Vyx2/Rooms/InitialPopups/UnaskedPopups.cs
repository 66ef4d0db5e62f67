namespace Vyx2.Rooms;

/// <summary>Lets a program that drives the game keep the screen free of greetings and hints.</summary>
public static class UnaskedPopups
{
    private static readonly StaticState<bool> Wanted = new(() => true);

    public static bool AreWanted
    {
        get => Wanted.Value;
        set => Wanted.Value = value;
    }
}
