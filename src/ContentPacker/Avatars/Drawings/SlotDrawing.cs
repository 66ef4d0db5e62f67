using System.Xml.Linq;

namespace ContentPacker.Avatars;

/// <summary>A group of an SVG drawing that names the slot it belongs to.</summary>
internal sealed record SlotDrawing(XElement Element)
{
    public const string SlotAttribute = "data-slot";

    public string Slot => (string)Element.Attribute(SlotAttribute)!;

    public string? State => (string?)Element.Attribute("data-state");
}
