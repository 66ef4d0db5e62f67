namespace LocalBackend.Net;

/// <summary>Allows something several times in a row, but only at a steady rate in the long run.</summary>
internal sealed class Allowance(int burst, double perSecond)
{
    private double spent;
    private DateTimeOffset last;

    public bool TryTake(DateTimeOffset now, int amount = 1)
    {
        Refill(now);
        if (spent + amount > burst)
            return false;

        spent += amount;
        return true;
    }

    public bool IsWhole(DateTimeOffset now)
    {
        Refill(now);
        return spent == 0;
    }

    private void Refill(DateTimeOffset now)
    {
        spent = Math.Max(0, spent - (Math.Max(0, (now - last).TotalSeconds) * perSecond));
        last = now;
    }
}
