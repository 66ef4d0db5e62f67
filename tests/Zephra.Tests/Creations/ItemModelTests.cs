/*
 * Checks that serialised items come back as the right class and that unknown names are turned
 * down. SerializationHelper maps the key of a ZephraSerializable attribute to a registered class,
 * while UGCDeserializer picks the class from the JSON itself. Registration has to come before
 * serialising, and its order decides who owns a key.
 */
using System.Numerics;
using Engine;
using Zephra.Creations;

namespace Zephra.Tests.Creations;

public sealed class ItemModelTests : IDisposable
{
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void An_item_comes_back_as_the_class_that_was_first_to_take_its_key()
    {
        SerializationHelper.Register<Hat>();
        // Claims the key that Hat already has; this does not throw, and the key stays with Hat.
        SerializationHelper.Register<Impostor>();

        var read = SerializationHelper.Deserialize<object>(SerializationHelper.Serialize(new Hat { Size = 7 }));

        Assert.Equal(7, Assert.IsType<Hat>(read).Size);
        // Empty JSON sets no member, so Size keeps its initial 3.
        Assert.Equal(3, SerializationHelper.Deserialize<Hat>(new SerializedItem { Key = "Hat", Json = "{}" }).Size);
        // The key leads to Hat, which is no Impostor, so the requested type is refused.
        Assert.Throws<ArgumentException>(() => SerializationHelper.Deserialize<Impostor>(SerializationHelper.Serialize(new Hat())));
        Assert.Throws<ArgumentException>(() => SerializationHelper.Deserialize<object>(new SerializedItem { Key = "Cap" }));
        // Deriving from Hat is not enough: TallHat was not registered itself, and writing it under
        // Hat's key would lose its class.
        Assert.Throws<ArgumentException>(() => SerializationHelper.Serialize(new TallHat()));
    }

    [Fact]
    public void An_item_model_names_its_own_class()
    {
        var json = new TextItemModel("Hello") { LocalPosition = Vector3.UnitY }.ExtractJson();

        var read = Assert.IsType<TextItemModel>(UGCDeserializer.DeserializeModel(json));

        Assert.Equal(("Hello", Vector3.UnitY), (read.UnfilteredText, read.LocalPosition));
        // The model keeps JSON that can be read once more, and the model read from that has an
        // empty Json, so the text does not nest without end.
        Assert.Equal("", UGCDeserializer.DeserializeModel(read.Json)!.Json);
    }

    /// <summary>
    /// Blank text and the name of a class that is no item model both give null, so JSON cannot have
    /// an arbitrary type created.
    /// </summary>
    [Theory]
    [InlineData("  ")]
    [InlineData("""{ "ParseType": "System.IO.FileInfo" }""")]
    public void Nothing_else_is_made_of_a_name(string json) => Assert.Null(UGCDeserializer.DeserializeModel(json));

    [ZephraSerializable("Hat")]
    private class Hat
    {
        public int Size { get; set; } = 3;
    }

    private sealed class TallHat : Hat;

    [ZephraSerializable("Hat")]
    private sealed class Impostor;
}
