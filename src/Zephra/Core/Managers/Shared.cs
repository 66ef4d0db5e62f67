namespace Zephra.Core;

/// <summary>The one object of its type in a running program, made when it is first asked for.</summary>
public static class Shared<T>
    where T : class, new()
{
    private static readonly StaticState<T> Only = new(() => new T());

    public static T Instance => Only.Value;
}
