namespace Vyx2.Creations;

/// <summary>An element that is shown in another way while a picture of the creation is taken.</summary>
public interface IPictured
{
    void BeginPicture();

    void EndPicture();
}
