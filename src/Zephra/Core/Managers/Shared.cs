namespace Zephra.Core;

/// <summary>The only object of its type in a running program. It is created on first use.</summary>
public static class Shared<T>
    where T : class, new()
{
    private static readonly StaticState<T> Only = new(() => new T());

    public static T Instance => Only.Value;
}
