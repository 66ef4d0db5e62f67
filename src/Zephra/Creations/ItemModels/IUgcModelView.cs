namespace Zephra.Creations;

/// <summary>Shows a model of whatever kind.</summary>
public interface IUgcModelView
{
    void SetModel(object? model);

    object? GetModel();
}
