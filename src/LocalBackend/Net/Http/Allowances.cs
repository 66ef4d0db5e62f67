using LocalBackend.Core;

namespace LocalBackend.Net;

/// <summary>
/// Limits how often players may do things that burden others. Fifty children who play for an evening from one house stay far below all limits.
/// </summary>
internal sealed class Allowances(BackendClock clock)
{
    private const int FewestRemembered = 10_000;

    private readonly ForgetfulDictionary<(string Who, Deed Deed), Allowance> allowances = new(FewestRemembered, allowance => allowance.IsWhole(clock.Now));

    /// <param name="who">The id of a player, or another name for whoever is limited. If the sender can choose it, another allowance has to come first: there would be no end of them.</param>
    /// <param name="deed">What the player wants to do.</param>
    /// <param name="amount">How many times this counts.</param>
    public bool TryTake(string who, Deed deed, int amount = 1)
    {
        lock (allowances)
            return allowances.GetOrAdd((who, deed), () => New(deed)).TryTake(clock.Now, amount);
    }

    /// <summary>Does the same for a request, but counts only once if the request is run again.</summary>
    public bool TryTake(Call call, string who, Deed deed, int amount = 1) => call.Once($"allowance to {deed}", () => TryTake(who, deed, amount));

    public void Demand(Call call, string who, Deed deed, int amount = 1)
    {
        if (!TryTake(call, who, deed, amount))
            throw new Refusal(429, "tooOften");
    }

    private static Allowance New(Deed deed) => deed switch
    {
        Deed.MakeAccount => new(burst: 150, perSecond: 1 / 60.0),
        Deed.BeNewGuest => new(burst: 10, perSecond: 10.0 / TimeSpan.SecondsPerDay),
        Deed.SignIn => new(burst: 30, perSecond: 0.1),
        Deed.SendMail => new(burst: 20, perSecond: 20.0 / TimeSpan.SecondsPerDay),
        Deed.SendMailFromAddress => new(burst: 300, perSecond: 300.0 / TimeSpan.SecondsPerDay),
        Deed.OpenMail => new(burst: 2, perSecond: 0.2),
        Deed.SaveCreation => new(burst: 100, perSecond: 0.1),
        Deed.StoreKilobyte => new(burst: 3_000_000, perSecond: 3_000_000.0 / TimeSpan.SecondsPerDay),
        Deed.ShowCreation => new(burst: 1_000, perSecond: 1_000.0 / TimeSpan.SecondsPerDay),
        Deed.AskForFriendship => new(burst: 40, perSecond: 1 / 60.0),
        Deed.Invite => new(burst: 3, perSecond: 1 / 60.0),
        Deed.SendMessage => new(burst: 10, perSecond: 0.4),
        Deed.Comment => new(burst: 6, perSecond: 0.2),
        Deed.SendOutOfGame => new(burst: 1, perSecond: 1.0 / TimeSpan.SecondsPerDay),
        Deed.SayLine => new(burst: 8, perSecond: 1),
        Deed.ShowNews => new(burst: 4, perSecond: 0.2),
        Deed.Greet => new(burst: 10, perSecond: 0.5),
        Deed.UseThing => new(burst: 8, perSecond: 1),
        Deed.ReachStranger => new(burst: 200, perSecond: 1 / 60.0),
        Deed.TakeRequestBack => new(burst: 3, perSecond: 3.0 / TimeSpan.SecondsPerDay),
        _ => throw new ArgumentOutOfRangeException(nameof(deed)),
    };
}
