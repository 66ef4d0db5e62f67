namespace Vyx2.Shops;

/// <summary>The id by which dressing screens find and close the colour picker.</summary>
public static class ColorPickerLoadable
{
    public const string Id = "a52cf9b9-a165-4af1-9357-3269ef87f77b";
}
