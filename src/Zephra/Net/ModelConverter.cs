namespace Zephra.Net;

/// <summary>Converts an object to a requested type with registered functions. If several give that type, the last registered one wins.</summary>
public sealed class ModelConverter
{
    private readonly List<Func<object?, object?>> classConverters = [];
    private readonly List<Func<object?, object?, object?>> classConverters2 = [];

    public void RegisterConverterObj(Func<object?, object?> method) => classConverters.Insert(0, method);

    public void RegisterConverterObj(Func<object?, object?, object?> method) => classConverters2.Insert(0, method);

    /// <summary>Gives the type's default value if no function produces an object of that type.</summary>
    public TTargetClass? Convert<TTargetClass>(object? classObject) => classConverters.Select(convert => convert(classObject)).OfType<TTargetClass>().FirstOrDefault();

    /// <inheritdoc cref="Convert{TTargetClass}(object)"/>
    public TTargetClass? Convert<TTargetClass>(object? classObject, object? second) =>
        classConverters2.Select(convert => convert(classObject, second)).OfType<TTargetClass>().FirstOrDefault();
}
