/*
 * Holds the model that a scene object stands for, as a base for classes that show it. The object
 * properties are empty here and ignored when set, until a subclass overrides both methods.
 */
namespace Zephra.Creations;

/// <summary>Represents an item model in a scene.</summary>
public class NetworkSerializable : ZephraBehaviour, IUgcModelUser
{
    public string? TemplatePath { get; set; }

    protected object? Model { get; set; }

    public virtual object? GetModel() => Model;

    public virtual void SetModel(object? model) => Model = model;

    /// <summary>
    /// Goes through SetModel, so an override of that method also receives models set here.
    /// </summary>
    public virtual void SetDataModel(BaseUgcItemModel model) => SetModel(model);

    public virtual Dictionary<string, object?> GetObjectProperties() => [];

    public virtual void SetObjectProperties(Dictionary<string, object?> data)
    {
    }
}
