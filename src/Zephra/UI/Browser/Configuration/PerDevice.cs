namespace Zephra.UI;

/// <summary>A value of a layout that is another one on phones and tablets.</summary>
public struct PerDevice<T>
{
    public T Web;

    public T Mobile;

    public PerDevice(T value) => (Web, Mobile) = (value, value);

    public readonly T Value => VariantHelper.IsDesktop ? Web : Mobile;
}
