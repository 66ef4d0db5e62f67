using System.Diagnostics.CodeAnalysis;

namespace Zephra.Core;

/// <summary>Holds one data model of each type.</summary>
public sealed class DataModels : ExtendableAPI<DataModelBase>
{
    private static readonly StaticState<DataModels> Current = new(() => new DataModels());

    public static DataModels Instance => Current.Value;

    /// <summary>Returns a model. The first call creates it and starts to load it, but does not wait for an asynchronous load.</summary>
    public static T Get<T>()
        where T : DataModelBase
    {
        if (TryGet<T>(out var known))
            return known;

        Log.Info("DataModelBase Instantiating: " + typeof(T).FullName);
        var model = Activator.CreateInstance<T>();
        Instance.Add(model);
        model.Load(null, null);
        return model;
    }

    public static T? GetIfExist<T>()
        where T : DataModelBase => Instance._Get<T>();

    public static bool TryGet<T>([NotNullWhen(true)] out T? model)
        where T : DataModelBase => (model = GetIfExist<T>()) is not null;

    /// <summary>Finds the model that implements an interface such as <see cref="IPlayer"/>, if it has been created.</summary>
    public static T? Find<T>()
        where T : class => Instance.GetValues().OfType<T>().FirstOrDefault();
}
