using Zephra.UI;

namespace Vyx2.Startup;

/// <summary>Tells the player that his disk is full and everything he does fails. Appears again after a while if that goes on.</summary>
public static class FullDiskPopup
{
    private const double SecondsOfPeace = 60;

    private static readonly StaticState<double> QuietUntil = new(static () => 0);

    public static void Open()
    {
        if (App.Clock.RealTime < QuietUntil.Value)
            return;

        QuietUntil.Value = App.Clock.RealTime + SecondsOfPeace;
        GenericPopupBuilder.Create()
            .WithHeader("VYX2_NOTHING_KEPT_TITLE")
            .WithBody("VYX2_DISK_FULL")
            .WithAcceptButton("VYX2_OK")
            .Build()
            .Open("Critical", PersistentState.PERSISTANT, CancellationToken.None)
            .Detach("The player is not told that his disk is full");
    }
}
