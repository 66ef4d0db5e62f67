namespace Vyx2.Rooms;

/// <summary>Lets a program that drives the game keep the screen free of greetings and hints.</summary>
public static class UnaskedPopups
{
    private static readonly StaticState<bool> Wanted = new(() => true);
    private static readonly StaticState<double> SecondsBetween = new(() => 120);

    public static bool AreWanted
    {
        get => Wanted.Value;
        set => Wanted.Value = value;
    }

    /// <summary>Seconds of play between one and the next.</summary>
    public static double Pause
    {
        get => SecondsBetween.Value;
        set => SecondsBetween.Value = value;
    }
}
