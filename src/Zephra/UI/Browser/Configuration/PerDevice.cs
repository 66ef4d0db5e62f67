namespace Zephra.UI;

/// <summary>A layout value that may differ between desktop computers and mobile devices.</summary>
public struct PerDevice<T>
{
    public T Web;

    public T Mobile;

    public PerDevice(T value) => (Web, Mobile) = (value, value);

    public readonly T Value => VariantHelper.IsDesktop ? Web : Mobile;
}
