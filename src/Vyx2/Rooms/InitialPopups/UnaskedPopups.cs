namespace Vyx2.Rooms;

/// <summary>Lets automated tests and tools switch off popups that the player did not ask for.</summary>
public static class UnaskedPopups
{
    private static readonly StaticState<bool> Wanted = new(() => true);
    private static readonly StaticState<double> SecondsBetween = new(() => 120);
    private static readonly StaticState<double> SecondsOfLeisure = new(() => 10);

    public static bool AreWanted
    {
        get => Wanted.Value;
        set => Wanted.Value = value;
    }

    /// <summary>Seconds of play between the last popup and a hint.</summary>
    public static double Pause
    {
        get => SecondsBetween.Value;
        set => SecondsBetween.Value = value;
    }

    /// <summary>Seconds without any move, click or key before a hint. During a shorter rest the player may be thinking about a riddle.</summary>
    public static double Leisure
    {
        get => SecondsOfLeisure.Value;
        set => SecondsOfLeisure.Value = value;
    }
}
