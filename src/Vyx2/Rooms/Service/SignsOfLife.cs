using Zephra.Net;

namespace Vyx2.Rooms;

/// <summary>Tells the server regularly that the player is active. It would not notice that while he only uses menus and other screens.</summary>
internal static class SignsOfLife
{
    private const double Interval = 60;

    public static async Task Give()
    {
        while (true)
        {
            await App.Loop.RealSeconds(Interval);
            if (App.Input.IdleTime < Interval)
                MultiplayerConnections.Instance.SendToFirstActive(new MultiplayerActiveMessage());
        }
    }
}
