using System.Diagnostics.CodeAnalysis;

namespace Zephra.Core;

/// <summary>The one store of data models, one for each type.</summary>
public sealed class DataModels : ExtendableAPI<DataModelBase>
{
    private static readonly StaticState<DataModels> Current = new(() => new DataModels());

    public static DataModels Instance => Current.Value;

    /// <summary>Makes and loads the model at the first call; it comes back before an asynchronous load has ended.</summary>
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

    /// <summary>The model that stands for an interface such as <see cref="IPlayer"/>, if it has been made.</summary>
    public static T? Find<T>()
        where T : class => Instance.GetValues().OfType<T>().FirstOrDefault();
}
