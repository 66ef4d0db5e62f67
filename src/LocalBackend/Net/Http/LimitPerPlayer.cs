namespace LocalBackend.Net;

/// <summary>Limits how many things of one kind each player or network address has under way at once, because they occupy memory until they end.</summary>
internal sealed class LimitPerPlayer(int most)
{
    private readonly Dictionary<string, int> underWay = [];

    /// <summary>Counts one more until it is disposed. Returns null if there are as many as allowed.</summary>
    public IDisposable? TryBegin(string who)
    {
        lock (underWay)
        {
            var count = underWay.GetValueOrDefault(who);
            if (count >= most)
                return null;

            underWay[who] = count + 1;
            return new One(this, who);
        }
    }

    private void End(string who)
    {
        lock (underWay)
        {
            if (--underWay[who] == 0)
                underWay.Remove(who);
        }
    }

    private sealed class One(LimitPerPlayer limit, string who) : IDisposable
    {
        public void Dispose() => limit.End(who);
    }
}
