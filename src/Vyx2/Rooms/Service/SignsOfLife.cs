using Zephra.Net;

namespace Vyx2.Rooms;

/// <summary>Tells the servers of rooms and games that the player is there: they see nothing of what he does in the screens.</summary>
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
