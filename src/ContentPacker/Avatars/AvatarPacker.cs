/*
 * Turns drawings and scripts into skeleton files and preview pictures, each job behind a cache
 * entry that names the inputs it depends on. Make reads the sources, and Pack then runs two rounds
 * of parallel jobs. The first packs the body and what is worn, carried or kept as a pet; the
 * second makes emotes, moods and sets, whose previews need the packed body from the first. Things
 * that items can use go through ForItems, which makes a recoloured copy for each item. Whatever a
 * job reads must be among its cache inputs, or a change to it could go unnoticed.
 */
using System.Text;
using Engine.Skeletons;

namespace ContentPacker.Avatars;

/// <summary>Makes the skeletons, add-ons and previews of avatars and pets.</summary>
internal sealed class AvatarPacker(AvatarSources sources, PackCache cache)
{
    /// <summary>Name of the file whose animations all others in its folder use, unless they have their own.</summary>
    private const string Fallback = "default";

    /// <summary>Degrees by which a carried thing is turned for its preview, because it is drawn with its top to the right.</summary>
    private const float Upright = -90f;

    /// <summary>Ending of the ids of previews that girls see in place of the usual ones.</summary>
    private const string ForGirls = "_girl";

    /// <summary>
    /// Read once and shared, because scripts in the other folders are read with the emotes at hand
    /// too.
    /// </summary>
    private readonly List<ScriptFile> emotes = sources.Scripts("emotes");

    public static IEnumerable<ContentFile> Make(string contentFolder, PackCache cache)
    {
        var sources = new AvatarSources(contentFolder);
        return [.. new AvatarPacker(sources, cache).Pack(), .. Outfits.Make(contentFolder, sources.Seed)];
    }

    private static ContentFile AddOn(string key, SkeletonFile file) => new($"skeletons/items/{key}{SkeletonFile.Ending}", file.Write());

    private static ContentFile Preview(string id, byte[] picture) => new($"art/items/{id}_preview.png", picture);

    /// <summary>
    /// Makes an add-on that only moves the figure: it has clips but no slots or pictures of its
    /// own.
    /// </summary>
    private static SkeletonFile Animations(IEnumerable<Script> scripts) => new() { SlotGroups = [], Clips = [.. scripts.Select(FigureClip.Of)] };

    private static byte[] BytesOf(IEnumerable<string> fingerprints) => Encoding.UTF8.GetBytes(string.Join('\n', fingerprints));

    private static byte[] BytesOf(IEnumerable<Script> scripts) => BytesOf(scripts.Select(script => script.Fingerprint));

    private List<ContentFile> Pack()
    {
        var (carrying, petMoves, moods) = (sources.Scripts("carried"), sources.Scripts("pets"), sources.Scripts("moods"));
        // Body must stay the first job and yield one file, because Model takes drawn[0] as the
        // packed body.
        var drawn = Run(
        [
            Body,
            .. sources.Worn.Select(file => Job(() => Worn(file))),
            .. sources.Drawings("carried").Select(file => Job(() => Carried(file, ScriptsOf(file.Key, carrying)))),
            .. sources.Drawings("pets").Select(file => Job(() => Pet(file, ScriptsOf(file.Key, petMoves)))),
        ]);

        var scripts = emotes.SelectMany(file => file.Read(emotes)).ToList();
        // An emote's name is both its file name and its cache key, so two of the same name would
        // collide.
        if (scripts.GroupBy(script => script.Name).FirstOrDefault(namesakes => namesakes.Count() > 1) is { } twice)
            throw twice.Last().Refuse($"{twice.First().File} has an emote of that name too.");

        // Can only run after the first round. The add-ons made for these two models serve the
        // previews and are not part of the result.
        var (boy, girl) = (Model(sources.Head), Model(sources.GirlsHead));
        var moodDrawings = sources.Drawings("moods");
        var moving = Run(
        [
            .. scripts.Select(script => Job(() => Emote(script, boy, girl))),
            .. moods.Select(file => Job(() => Mood(file, ScriptsOf(file.Name, moods), moodDrawings.Find(drawing => drawing.Key == file.Name), boy, girl))),
            .. sources.Scripts("sets").Select(file => Job(() => Set(file.Name, file.Read(emotes)))),
        ]);
        return [.. drawn, .. moving];

        PosePreview Model(IEnumerable<ContentFile> head) =>
            new([drawn[0], .. Run([.. head.Concat(sources.Clothes).Select(file => Job(() => OnModel(file)))])]);

        // Only gives the lambdas in the lists above their delegate type.
        static Func<IEnumerable<ContentFile>> Job(Func<IEnumerable<ContentFile>> job) => job;

        static List<ContentFile> Run(List<Func<IEnumerable<ContentFile>>> jobs) => PackCache.InParallel(jobs, job => job());
    }

    /// <summary>
    /// Scripts of the file with this name come first and DistinctBy keeps the first of each name,
    /// so they win over the fallback. If cat has "walk" and default has "walk" and "sit", the
    /// result is cat's "walk" and default's "sit". A name without a file gets the fallback's
    /// scripts alone.
    /// </summary>
    private List<Script> ScriptsOf(string name, List<ScriptFile> folder) =>
        [.. folder.Where(file => file.Name == name).Concat(folder.Where(file => file.Name == Fallback)).SelectMany(file => file.Read([.. folder, .. emotes])).DistinctBy(script => script.Name)];

    private IEnumerable<ContentFile> Body() => cache.Get("body", [sources.Body.Bytes], () =>
        [new ContentFile($"skeletons/avatar{SkeletonFile.Ending}", FigureDrawings.Body(new Drawing(sources.Body)).Write())]);

    /// <summary>
    /// Packs clothes and hair in the drawing's own colours, without regard to items. That is why it
    /// has a cache entry apart from the one of Worn.
    /// </summary>
    private IEnumerable<ContentFile> OnModel(ContentFile file) => cache.Get($"model-{file.Key}", [file.Bytes], () => [AddOn(file.Key, FigureDrawings.AddOn(new Drawing(file)))]);

    /// <summary>
    /// The heads and the dressed body are inputs because the previews show them: a new hairstyle on
    /// the model must redo the pictures of all worn things.
    /// </summary>
    private IEnumerable<ContentFile> Worn(ContentFile file) => ForItems("worn", file, sources.Head.Concat(sources.GirlsHead).Concat(sources.DressedBody).Select(part => part.Bytes), drawing =>
    {
        // A drawing may name several types, separated by commas. Each must be a layer of the
        // figure other than the first one.
        if (drawing.Type.Split(',').Except(Figure.Layers.Skip(1)).FirstOrDefault() is { } unknown)
            throw drawing.Refuse($"There is no type \"{unknown}\". There are: {string.Join(", ", Figure.Layers.Skip(1))}.");

        // The file is read a second time for the shop's picture, which keeps the parts marked "no"
        // for data-worn and drops those marked "yes". The add-on itself is made from the other
        // reading.
        var thing = new Drawing(file, isWorn: false);
        byte[][] previews =
        [
            DrawingPreview.Worn(thing, sources.Head, sources.DressedBody),
            .. DrawingPreview.ShowsPerson(thing) ? [DrawingPreview.Worn(thing, sources.GirlsHead, sources.DressedBody)] : Array.Empty<byte[]>(),
        ];
        return (FigureDrawings.AddOn(drawing), previews, id => $"items/{id}_asset");
    });

    /// <summary>
    /// The menu pictures are added to what the cache returns, so they are not part of the entry.
    /// </summary>
    private IEnumerable<ContentFile> Carried(ContentFile file, List<Script> scripts) => ForItems("carried", file, [BytesOf(scripts)], drawing =>
        (FigureDrawings.AddOn(drawing) with { Clips = Animations(scripts).Clips }, [DrawingPreview.Alone(drawing, Upright)], id => $"items/carriable_{id}"))
        .SelectMany(WithMenuPicture);

    /// <summary>Adds a copy of the preview under the name by which the menu of a carried thing asks for it.</summary>
    private static IEnumerable<ContentFile> WithMenuPicture(ContentFile packed) =>
        packed.Key.EndsWith("_preview", StringComparison.Ordinal) ? [packed, new($"art/items/vyx2_carriable_{packed.Key}.png", packed.Bytes)] : [packed];

    private IEnumerable<ContentFile> Pet(ContentFile file, List<Script> scripts) => ForItems("pet", file, [BytesOf(scripts)], drawing =>
    {
        var pet = PetDrawing.ToSkeleton(drawing);
        // The clips are made for this pet's own skeleton, so the skeleton has to exist first.
        return (pet with { Clips = [.. scripts.Select(script => PetClip.Of(script, pet))] }, [DrawingPreview.Alone(drawing)], id => $"pets/{id}");
    });

    /// <param name="previews">The first one is for everybody, or for boys if there is a second one for girls.</param>
    private static IEnumerable<ContentFile> Previews(string id, params byte[][] previews) =>
        previews.Select((picture, index) => Preview(index == 0 ? id : id + ForGirls, picture));

    /// <summary>Packs a drawing once and gives each item that uses it a copy in the item's own colours.</summary>
    private IEnumerable<ContentFile> ForItems(
        string kind, ContentFile file, IEnumerable<byte[]> inputs, Func<Drawing, (SkeletonFile File, byte[][] Previews, Func<string, string> PathOf)> pack)
    {
        var items = sources.ItemsOf(file);
        // The items' fingerprints are inputs, so a new or changed item packs the drawing again.
        return cache.Get($"{kind}-{file.Key}", [file.Bytes, BytesOf(items.Select(item => item.Fingerprint)), .. inputs], () =>
        {
            var drawing = new Drawing(file);
            var (packed, previews, pathOf) = pack(drawing);
            items.ForEach(item => item.Check(drawing));
            // A drawing that no item uses is still packed once, under its own key and in its own
            // colours. With two items there are two skeletons in different colours, but both get
            // the same preview pictures.
            var copies = items.Count > 0 ? items.Select(item => (item.Id, File: packed.InColours(item.Colours))) : [(file.Key, packed)];
            return copies.SelectMany(copy => (ContentFile[])[new($"skeletons/{pathOf(copy.Id)}{SkeletonFile.Ending}", copy.File.Write()), .. Previews(copy.Id, previews)]);
        });
    }

    private IEnumerable<ContentFile> Emote(Script script, PosePreview boy, PosePreview girl) =>
        cache.Get($"emote-{script.Name}", [BytesOf([script]), .. boy.Inputs, .. girl.Inputs], () =>
            [AddOn(script.Name, Animations([script])), .. Previews(script.Name, boy.Emote(script), girl.Emote(script))]);

    /// <param name="drawing">What the figure wears during the mood, such as a swimming ring; null for nothing.</param>
    private IEnumerable<ContentFile> Mood(ScriptFile file, List<Script> scripts, ContentFile? drawing, PosePreview boy, PosePreview girl) =>
        cache.Get($"mood-{file.Name}", [BytesOf(scripts), BitConverter.GetBytes(file.Speed), drawing?.Bytes ?? [], .. boy.Inputs, .. girl.Inputs], () =>
        {
            // Without a drawing the mood starts from an empty add-on. With one, the drawing's
            // slots and pictures stay and only clips and speed are set below.
            var look = drawing is null ? Animations([]) : FigureDrawings.AddOn(new Drawing(drawing));
            var mood = AddOn(file.Name, look with { Clips = Animations(scripts).Clips, MovementSpeedScaler = file.Speed });
            // The previews take the finished add-on, so that they can show what the figure wears
            // in this mood.
            return [mood, .. Previews(file.Name, boy.Mood(scripts, mood), girl.Mood(scripts, mood))];
        });

    /// <summary>
    /// Holds all scripts of one file in a single add-on, without fallback scripts or previews.
    /// </summary>
    private IEnumerable<ContentFile> Set(string name, List<Script> scripts) => cache.Get($"set-{name}", [BytesOf(scripts)], () => [AddOn(name, Animations(scripts))]);
}
