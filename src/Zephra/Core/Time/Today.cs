namespace Zephra.Core;

/// <summary>The game day. It begins for everybody at midnight UTC by the backend's clock, and so do weeks and months.</summary>
public static class Today
{
    public static DateTime Date => CurrentServerTime.UtcNow.Date;

    /// <summary>Publishes a <see cref="NewDayEvent"/> for each new day as soon as it is known, even if the machine slept at midnight.</summary>
    public static async Task Follow()
    {
        while (true)
        {
            var day = Date;
            await App.Loop.Until(() => Date != day);

            // The date moves back if this machine's clock was ahead until the first response of the backend.
            if (Date > day)
                Tell();
        }
    }

    private static void Tell()
    {
        try
        {
            EventBus.Instance.Publish(new NewDayEvent());
        }
        catch (Exception e)
        {
            Report.Exception(e, "Something of yesterday is still shown");
        }
    }
}
