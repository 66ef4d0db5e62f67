namespace Zephra.Creations;

/// <summary>Shows a model of any type.</summary>
public interface IUgcModelView
{
    void SetModel(object? model);

    object? GetModel();
}
