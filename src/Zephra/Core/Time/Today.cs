namespace Zephra.Core;

/// <summary>The town's day. It begins for everybody at midnight UTC by the backend's clock, and so do weeks and months.</summary>
public static class Today
{
    public static DateTime Date => CurrentServerTime.UtcNow.Date;

    /// <summary>Tells of each new day with a <see cref="NewDayEvent"/> as soon as it is known, also where the machine has slept over midnight.</summary>
    public static async Task Follow()
    {
        while (true)
        {
            var day = Date;
            await App.Loop.Until(() => Date != day);

            // A clock of this machine that was ahead gives way to the backend's first answer.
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
