/*
 * Checks how pictures become textures, what is refused, and when their memory is given back. Most
 * pictures are built in memory: drawings as text, bitmaps by encoding a texture that was just
 * made, and harmful ones from hand-made bytes. Tests that load by name write files into temporary
 * content first and read them through the resources of its runtime. Where time matters, the loop
 * of a runtime is stepped by whole seconds. Limits on memory are measured as differences, so the
 * baseline has to be read after the input is built.
 */
using System.Buffers.Binary;
using System.Diagnostics;
using System.IO.Compression;
using System.Text;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Tests;

public sealed class TextureTests
{
    /// <summary>
    /// The left half is red and the right half is left empty, so two pixels are enough to check
    /// scale, colour and transparency.
    /// </summary>
    private const string Drawing = "<svg xmlns='http://www.w3.org/2000/svg' width='20' height='10'><rect width='10' height='10' fill='#f00'/></svg>";

    [Fact]
    public void A_drawing_gets_the_pixels_that_are_asked_for()
    {
        // The longer side grows from 20 to 80, which is four times, so the height becomes 40 and
        // the edge of the red half moves from 10 to 40.
        var texture = Texture.Decode(Encoding.UTF8.GetBytes(Drawing), "flag", longestSide: 80);
        Assert.Equal((80, 40), (texture.Width, texture.Height));
        // Both points lie two pixels from the edge at 40, out of reach of its smoothing.
        Assert.Equal((Color.Red, 0f), (texture.GetPixel(38, 20), texture.GetPixel(42, 20).A));
    }

    [Theory]
    [InlineData("<?xml-stylesheet type='text/css' href='FILE'?>", "")]
    [InlineData("", "<style>@import url('FILE');</style>")]
    public void A_drawing_opens_no_file_beside_itself(string before, string inside)
    {
        using var content = new TemporaryContent();
        content.Write("paint.css", "rect { fill: #0000ff }");
        // An absolute address needs no base folder, so the reference would lead to the file from
        // wherever the drawing is read.
        var file = new Uri(Path.Combine(content.Runtime.Options.ContentFolder, "paint.css")).AbsoluteUri;
        var drawing = $"{before}<svg xmlns='http://www.w3.org/2000/svg' width='20' height='10'>{inside}<rect width='20' height='10' fill='#f00'/></svg>".Replace("FILE", file);

        // A style rule outranks a fill attribute, so the pixel would be blue if the style sheet
        // had been read.
        Assert.Equal(Color.Red, Texture.Decode(Encoding.UTF8.GetBytes(drawing), "news").GetPixel(5, 5));
    }

    [Theory]
    [InlineData("")]
    [InlineData("no picture at all")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg' width='20'><rect")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg' width='900000' height='900000'/>")]
    [InlineData(null)]
    public void A_damaged_picture_is_named_in_one_error(string? content)
    {
        // Null asks for a PNG cut short, as an attribute cannot hold computed bytes. The closing
        // part of a PNG has 12 bytes, so losing 30 also damages the part before it.
        var data = content is null ? new Texture(64, 64).EncodePng()[..^30] : Encoding.UTF8.GetBytes(content);
        var error = Assert.Throws<InvalidDataException>(() => Texture.Decode(data, "art/lost hat"));
        Assert.StartsWith("The picture \"art/lost hat\" cannot be read: ", error.Message);
    }

    [Fact]
    public void A_huge_picture_of_a_stranger_takes_no_more_memory_than_can_be_seen_of_it()
    {
        var huge = new Texture(3000, 1500);
        // The remainder of i by 3000 is the column, so the left half is red and the right half is
        // blue.
        huge.SetPixels([.. Enumerable.Range(0, 3000 * 1500).Select(i => i % 3000 < 1500 ? Color.Red : Color.Blue)]);

        foreach (var file in (byte[][])[huge.EncodePng(), huge.EncodeJpeg(100)])
        {
            var shown = Texture.DecodeOfStranger(file, "look");
            // The source has 4.5 million pixels. About 1.5 million at two to one means roughly
            // 1732 by 866.
            Assert.InRange(shown.Width * shown.Height, 1_400_000, 1_600_000);
            Assert.Equal(2f, shown.Width / (float)shown.Height, 0.01f);
            // Scaling and JPEG shift colours a little, so the halves are compared with a bound and
            // not for equality.
            Assert.True(shown.GetPixel(10, 10).R > 0.9f && shown.GetPixel(shown.Width - 10, 10).B > 0.9f);
        }

        // With 600,000 pixels this one is below the limit and keeps its size.
        Assert.Equal(600, Texture.DecodeOfStranger(new Texture(600, 1000).EncodePng(), "look").Width);
        // 32 million pixels are refused outright and not scaled down, even in a valid PNG.
        Assert.Throws<InvalidDataException>(() => Texture.DecodeOfStranger(new Texture(8000, 4000).EncodePng(), "look"));
        // Drawings are refused here, though Decode accepts this same one.
        Assert.Throws<InvalidDataException>(() => Texture.DecodeOfStranger(Encoding.UTF8.GetBytes(Drawing), "look"));
    }

    [Fact]
    public void A_small_picture_of_a_stranger_cannot_fill_the_memory_with_hidden_texts()
    {
        var picture = new Texture(16, 16);
        picture.SetPixel(3, 5, Color.Red);
        var file = picture.EncodePng();
        // The signature takes 8 bytes and the header part 25: length 4, name 4, data 13 and
        // checksum 4. Other parts may only follow after that.
        const int Header = 33;
        // Unpacked, sixty texts of 7.9 million letters would take 474 million bytes. The packed
        // text is built once and repeated.
        var texts = Enumerable.Repeat(HiddenText(7_900_000), 60).SelectMany(text => text);
        byte[] crowded = [.. file[..Header], .. texts, .. file[Header..]];
        // Taken after the file is built, so that the cost of building it does not count. The peak
        // of a process never falls, so only growth beyond it shows later.
        var peak = Peak();

        Assert.Equal(Color.Red, Texture.DecodeOfStranger(crowded, "look").GetPixel(3, 5));
        // The same PNG wrapped in an icon is refused, so the wrapping is no way around the limits.
        Assert.Throws<InvalidDataException>(() => Texture.DecodeOfStranger(Icon(crowded), "look"));

        Assert.True(Peak() < peak + 100_000_000);

        static long Peak()
        {
            // A process object keeps the numbers it has once read, so each measurement takes a new
            // one.
            using var process = Process.GetCurrentProcess();
            return process.PeakWorkingSet64;
        }
    }

    [Fact]
    public void Stored_data_brings_a_compressed_picture_back_nearly_as_it_was()
    {
        const int Side = 64;
        var original = new Texture(Side, Side);
        for (var i = 0; i < Side * Side; i++)
        {
            var (x, y) = (i % Side, i / Side);
            // Opaque up to 23 pixels from the middle and clear from 24 on; at a distance of 23.5
            // the alpha is 0.5.
            var inside = Maths.Clamp01(24f - MathF.Sqrt((x - 32f) * (x - 32f) + (y - 32f) * (y - 32f)));
            original.SetPixel(x, y, new Color(x / 63f, y / 63f, 0.4f, inside));
        }

        // Read before compressing, which loses detail and changes the texture in place.
        var before = original.GetPixels();
        original.CompressIfPossible();
        var data = original.GetRawData();
        // A block of 4 by 4 pixels takes 16 bytes, so there is one byte for each pixel: 4096 in
        // all.
        Assert.Equal((TextureFormat.Block4x4, Side * Side), (original.Format, data.Length));

        var stored = new Texture(Side, Side, original.Format);
        stored.SetRawData(data);
        // Red is weighted by alpha, because the colour of a clear pixel is not seen and may come
        // back different.
        var worst = before.Zip(stored.GetPixels(), (a, b) => MathF.Max(MathF.Abs(a.A - b.A), MathF.Abs(a.R * a.A - b.R * b.A))).Max();
        Assert.InRange(worst, 0f, 0.06f);
        // Data that is a single byte short is refused.
        Assert.Throws<InvalidDataException>(() => stored.SetRawData(data.AsSpan(1)));

        // A side of 30 does not divide into blocks of four, so the texture stays at four bytes a
        // pixel: 30 × 30 × 4 = 3600.
        var odd = new Texture(30, 30);
        odd.CompressIfPossible();
        Assert.Equal((TextureFormat.RGBA32, 3600), (odd.Format, odd.GetRawData().Length));
    }

    [Fact]
    public void A_material_is_read_with_its_values_and_keeps_them_in_its_copies()
    {
        using var content = new TemporaryContent();
        content.Write("art/flag.svg", Drawing);
        content.Write("materials/ghost.json", """
            { "shader": "Avatar/Fill", "floats": { "_FillPhase": 0.5 }, "colors": { "_FillColor": "#0000FF" }, "textures": { "_MainTex": "art/flag" }, "keywords": ["GLOW"] }
            """);
        // The values are read from a copy of the loaded material, so one check covers both the
        // reading and the copying.
        var material = new Material(App.Resources.Load<Material>("materials/ghost"));
        Assert.Equal(("Avatar/Fill", 0.5f, Color.Blue, "flag"), (material.Shader, material.GetFloat("_FillPhase"), material.GetColor("_FillColor"), material.GetTexture("_MainTex")?.Name));
        // The file names neither property: _Color is there all the same, and _Blend is not.
        Assert.Equal((true, true, false), (material.HasKeyword("GLOW"), material.Has("_Color"), material.Has("_Blend")));
    }

    [Fact]
    public void A_large_picture_keeps_its_pixels_only_while_an_object_shows_it()
    {
        using var content = new TemporaryContent();
        foreach (var name in (string[])["shown", "hidden", "left", "wanted"])
            content.Write($"art/{name}.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='400' height='300'><rect width='200' height='300' fill='#f00'/></svg>");
        using var surface = new MemorySurface();
        content.Runtime.Stage.Surface = surface;
        content.Runtime.Screen.Resize(20, 10);
        var (shown, hidden, left, wanted) = (Load("shown"), Load("hidden"), Load("left"), Load("wanted"));
        new SceneObject("shown").AddComponent<SpriteRenderer>().Sprite = shown;
        new SceneObject("hidden").AddComponent<SpriteRenderer>().Sprite = hidden;
        App.Scenes.FindByName("hidden")!.SetActive(false);
        wanted.Texture.StayReady();
        Sprite[] all = [shown, hidden, left, wanted];
        // Each image has its own number, so a changed number means that the pixels were dropped
        // and made again.
        var before = all.Select(sprite => sprite.Texture.Image.UniqueId).ToList();

        for (var second = 0; second < 15; second++)
            content.Runtime.Loop.Step(1);

        // Only the picture that no object uses and nobody asked to keep is made anew. An inactive
        // object still holds on to its picture.
        Assert.Equal([true, true, false, true], all.Select((sprite, i) => sprite.Texture.Image.UniqueId == before[i]));
        // The picture that was dropped comes back with the same content: red up to 200, clear
        // beyond.
        Assert.Equal((Color.Red, 0f), (left.Texture.GetPixel(199, 150), left.Texture.GetPixel(201, 150).A));

        static Sprite Load(string name) => App.Resources.Load<Sprite>("art/" + name);
    }

    [Fact]
    public void The_graphics_card_is_freed_now_and_then_also_after_the_program_has_started_anew()
    {
        // One card outlives both runtimes, so its count runs on from the first start to the
        // second.
        var card = new Card();
        for (var start = 1; start <= 2; start++)
        {
            using var runtime = new Runtime();
            runtime.Stage.Surface = card;
            for (var second = 0; second < 60; second++)
                runtime.Loop.Step(1);
            // Sixty seconds give 5 to 12 cleanings, one every 5 to 12 seconds. After the second
            // start the total has to be 10 to 24.
            Assert.InRange(card.Cleanings, 5 * start, 12 * start);
        }
    }

    [Fact]
    public void Shapes_that_are_new_again_and_again_do_not_fill_the_memory()
    {
        using var runtime = new Runtime();
        var (points, colors, corners) = (new SKPoint[3000], new SKColor[3000], new ushort[3000]);
        var before = GC.GetTotalMemory(forceFullCollection: true);

        // The lengths from 3 to 3000 add up to about 4.5 million points. At 22 bytes each, keeping
        // them all would take some 99 million bytes.
        for (var length = 3; length <= points.Length; length++)
            ExactVertices.Copy(points.AsSpan(0, length), points.AsSpan(0, length), colors.AsSpan(0, length), corners.AsSpan(0, length)).Dispose();

        // The forced collection leaves only what is still held. The lower bound is open because
        // memory may also shrink.
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - before, long.MinValue, 20_000_000);
    }

    /// <summary>A part of a PNG with a text that is a thousand times as long as the part.</summary>
    private static byte[] HiddenText(int length)
    {
        using var packed = new MemoryStream();
        // The name of the part, then the keyword "a" with its closing zero, then a zero for the
        // compression method.
        packed.Write("zTXta\0\0"u8);
        // The stream has to be closed before the bytes are taken, since closing writes the end of
        // the packed data; leaveOpen keeps the memory behind it usable.
        using (var text = new ZLibStream(packed, CompressionLevel.SmallestSize, leaveOpen: true))
            text.Write(Encoding.ASCII.GetBytes(new string('a', length)));
        var content = packed.ToArray();
        var part = new byte[content.Length + 8];
        // The length counts neither itself nor the four letters of the name nor the checksum.
        BinaryPrimitives.WriteInt32BigEndian(part, content.Length - 4);
        content.CopyTo(part, 4);
        // The checksum covers the name and the data but not the length. It has to be right, or the
        // part could be dropped before its text is looked at.
        BinaryPrimitives.WriteUInt32BigEndian(part.AsSpan(^4), Checksum(content));
        return part;

        static uint Checksum(byte[] data)
        {
            // CRC-32 one bit at a time, lowest bit first: it starts with all bits set and is
            // inverted at the end. The polynomial is mixed in only where the lowest bit of the sum
            // differs from the data bit.
            var sum = uint.MaxValue;
            foreach (var bit in data.SelectMany(value => Enumerable.Range(0, 8).Select(i => (uint)(value >> i) & 1)))
                sum = (sum >> 1) ^ (((sum ^ bit) & 1) * 0xEDB88320);
            return ~sum;
        }
    }

    /// <summary>An icon whose only picture is a PNG.</summary>
    private static byte[] Icon(byte[] png)
    {
        // Six bytes of header and sixteen for the one entry: type 1, one picture, 16 by 16, one
        // plane, 32 bits, and the picture starting at byte 22, right behind them.
        var head = new byte[22];
        (head[2], head[4], head[6], head[7], head[10], head[12], head[18]) = (1, 1, 16, 16, 1, 32, (byte)head.Length);
        // Icons store numbers with the lowest byte first, unlike PNG.
        BinaryPrimitives.WriteInt32LittleEndian(head.AsSpan(14), png.Length);
        return [.. head, .. png];
    }

    /// <summary>
    /// Takes frames without drawing them and counts how often the stage asks it to free what is
    /// idle.
    /// </summary>
    private sealed class Card : IFrameSurface
    {
        public int Cleanings { get; private set; }

        public SKCanvas Begin() => new SKNoDrawCanvas(App.Screen.Width, App.Screen.Height);

        public void End()
        {
        }

        public void FreeIdle(TimeSpan rest) => Cleanings++;
    }
}
