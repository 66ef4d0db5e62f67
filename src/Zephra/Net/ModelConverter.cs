namespace Zephra.Net;

/// <summary>Makes one kind of object of another by the functions that it was given. The last one that fits counts.</summary>
public sealed class ModelConverter
{
    private readonly List<Func<object?, object?>> classConverters = [];
    private readonly List<Func<object?, object?, object?>> classConverters2 = [];

    public void RegisterConverterObj(Func<object?, object?> method) => classConverters.Insert(0, method);

    public void RegisterConverterObj(Func<object?, object?, object?> method) => classConverters2.Insert(0, method);

    /// <summary>The default where no function gives such an object.</summary>
    public TTargetClass? Convert<TTargetClass>(object? classObject) => classConverters.Select(convert => convert(classObject)).OfType<TTargetClass>().FirstOrDefault();

    /// <inheritdoc cref="Convert{TTargetClass}(object)"/>
    public TTargetClass? Convert<TTargetClass>(object? classObject, object? second) =>
        classConverters2.Select(convert => convert(classObject, second)).OfType<TTargetClass>().FirstOrDefault();
}
