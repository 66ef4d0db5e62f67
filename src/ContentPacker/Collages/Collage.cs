/*
 * Finds the use elements that point outside their own file and, in Join, turns them into
 * references to copies inside it. The constructor groups these elements by path, Parts tells the
 * caller which drawings are wanted, and Join fetches each one through the given function and puts
 * it into a defs element. Join changes the tree that was read, so a second call would add the
 * definitions again.
 */
using System.Text;
using System.Xml;
using System.Xml.Linq;

namespace ContentPacker.Collages;

/// <summary>An SVG drawing that contains other drawings of the content folder, named by their paths, such as "props/fountain".</summary>
internal sealed class Collage
{
    private readonly ContentFile file;
    private readonly XElement root;
    /// <summary>
    /// Holds elements of root itself, so an href that Join sets on them appears in the output.
    /// </summary>
    private readonly ILookup<string, XElement> uses;

    public Collage(ContentFile file)
    {
        this.file = file;
        root = Read(file);
        uses = root.Descendants(root.Name.Namespace + "use").Where(use => !HrefOf(use).StartsWith('#')).ToLookup(HrefOf);
    }

    public IEnumerable<string> Parts => uses.Select(part => part.Key);

    /// <summary>Copies all drawings that the collage uses into one SVG file.</summary>
    public byte[] Join(Func<string, ContentFile?> find)
    {
        var definitions = new XElement(root.Name.Namespace + "defs");
        foreach (var part in uses)
        {
            var drawing = find(part.Key) ?? throw new ContentException(file.Path, $"There is no drawing {part.Key}.", ((IXmlLineInfo)part.First()).LineNumber);
            var id = part.Key.Replace('/', '-');
            definitions.Add(new XElement(root.Name.Namespace + "g", new XAttribute("id", id), ContentOf(drawing, id)));
            foreach (var use in part)
                use.SetAttributeValue("href", $"#{id}");
        }

        root.AddFirst(definitions);
        return Encoding.UTF8.GetBytes(root.ToString(SaveOptions.DisableFormatting));
    }

    /// <summary>
    /// An element without an href counts as a reference inside the file and is left alone.
    /// </summary>
    private static string HrefOf(XElement use) => (string?)use.Attribute("href") ?? "#";

    /// <summary>The elements of a drawing with unique ids, since several drawings may use the same ones.</summary>
    private static IEnumerable<XElement> ContentOf(ContentFile drawing, string id)
    {
        var svg = Read(drawing);
        // In the part "props/fountain", the id "a" becomes "props-fountain-a", while "#a" and
        // "url(#a)" become "#props-fountain-a" and "url(#props-fountain-a)", so that they still
        // fit together.
        foreach (var attribute in svg.Descendants().Attributes())
        {
            attribute.Value = attribute.Name.LocalName switch
            {
                "id" => $"{id}-{attribute.Value}",
                "href" => $"#{id}-{attribute.Value.TrimStart('#')}",
                _ => attribute.Value.Replace("url(#", $"url(#{id}-", StringComparison.Ordinal),
            };
        }

        return svg.Elements().Where(element => element.Name.LocalName != "metadata");
    }

    private static XElement Read(ContentFile file)
    {
        try
        {
            return XDocument.Load(new MemoryStream(file.Bytes), LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException problem)
        {
            // The line is 0 if the reader knows no place, but lines count from 1.
            throw new ContentException(file.Path, problem.Message, Math.Max(1, problem.LineNumber));
        }
    }
}
