/*
 * Renders one SVG as PNG pictures of several sizes and packs them into program.ico and
 * program.icns in the given folder. WriteTo opens the drawing once and hands it to ForWindows and
 * ForMac, which return the finished bytes. The first format puts a table of offsets before its
 * pictures; the second nests parts that each begin with their type and length.
 */
using System.Buffers.Binary;
using System.Text;
using ContentPacker.Creations;

namespace ContentPacker;

/// <summary>Writes the window's icon in the two file formats in which systems show a program that is not running.</summary>
internal static class ProgramIcon
{
    private const string Drawing = "art/splash/window_icon.svg";

    /// <summary>
    /// No size may exceed 256, because the table keeps it in a single byte, where 256 wraps to 0.
    /// </summary>
    private static readonly int[] WindowsSizes = [16, 24, 32, 48, 64, 256];

    private static readonly (string Type, int Size)[] MacSizes = [("ic07", 128), ("ic08", 256), ("ic09", 512), ("ic10", 1024)];

    public static void WriteTo(string folder, string contentFolder)
    {
        using var drawing = new DrawnPicture(new ContentFile(Drawing, File.ReadAllBytes(Path.Combine(contentFolder, Drawing))));
        File.WriteAllBytes(Path.Combine(folder, "program.ico"), ForWindows(drawing));
        File.WriteAllBytes(Path.Combine(folder, "program.icns"), ForMac(drawing));
    }

    private static byte[] ForWindows(DrawnPicture drawing)
    {
        const int headerLength = 6;
        const int entryLength = 16;
        var pictures = WindowsSizes.Select(size => drawing.ToPng(size, size)).ToArray();
        using var icon = new BinaryWriter(new MemoryStream());
        foreach (var value in (ReadOnlySpan<int>)[0, 1, pictures.Length])
            icon.Write((ushort)value);

        // The first picture follows the header and the whole table: six pictures give 6 + 16 * 6 =
        // 102. Each entry then moves the offset on by its picture's length, so the pictures must
        // be written in the order of the entries.
        var offset = headerLength + entryLength * pictures.Length;
        foreach (var (size, picture) in WindowsSizes.Zip(pictures))
        {
            // In this format, a size of 0 means 256.
            icon.Write([(byte)size, (byte)size, 0, 0]);
            icon.Write((ushort)1);
            icon.Write((ushort)32);
            icon.Write(picture.Length);
            icon.Write(offset);
            offset += picture.Length;
        }

        foreach (var picture in pictures)
            icon.Write(picture);
        return ((MemoryStream)icon.BaseStream).ToArray();
    }

    private static byte[] ForMac(DrawnPicture drawing)
    {
        var parts = MacSizes.Select(entry => Part(entry.Type, drawing.ToPng(entry.Size, entry.Size)));
        return Part("icns", [.. parts.SelectMany(part => part)]);
    }

    private static byte[] Part(string type, byte[] content)
    {
        const int headerLength = 8;
        var part = new byte[headerLength + content.Length];
        Encoding.ASCII.GetBytes(type, part);
        // The length is big-endian and includes the header, so 100 bytes of content give 108. It
        // stands right after the type, which must have four characters to fill the 8 bytes.
        BinaryPrimitives.WriteInt32BigEndian(part.AsSpan(type.Length), part.Length);
        content.CopyTo(part, headerLength);
        return part;
    }
}
