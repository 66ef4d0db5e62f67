using System.Reflection;
using Zephra.Net;

namespace EndToEnd.Shops;

/// <summary>Stands between the caches and a service of the backend: it notes the calls, and can spoil their answers.</summary>
public class Watched : DispatchProxy
{
    private object real = null!;

    public List<string> Calls { get; } = [];

    /// <summary>Gets the number of the call, from 1, and the real answer.</summary>
    public Func<int, object?, object?> Answer { get; set; } = (_, answer) => answer;

    public static Watched Install<T>()
        where T : class, IService
    {
        var proxy = Create<T, Watched>();
        var watched = (Watched)(object)proxy;
        watched.real = Services.Require<T>();
        Services.Instance.Add(proxy, typeof(T));
        return watched;
    }

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
    {
        Calls.Add(targetMethod!.Name);
        return Answer(Calls.Count, targetMethod.Invoke(real, args));
    }
}
