namespace Zephra.Creations;

/// <summary>Shows an item model.</summary>
public interface IUgcModelUser
{
    void SetDataModel(BaseUgcItemModel model);
}
