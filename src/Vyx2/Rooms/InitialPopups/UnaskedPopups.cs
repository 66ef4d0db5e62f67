namespace Vyx2.Rooms;

/// <summary>Lets automated tests and tools switch off popups that the player did not ask for.</summary>
public static class UnaskedPopups
{
    private static readonly StaticState<bool> Wanted = new(() => true);
    private static readonly StaticState<double> SecondsBetween = new(() => 120);

    public static bool AreWanted
    {
        get => Wanted.Value;
        set => Wanted.Value = value;
    }

    /// <summary>Seconds of play between two such popups.</summary>
    public static double Pause
    {
        get => SecondsBetween.Value;
        set => SecondsBetween.Value = value;
    }
}
