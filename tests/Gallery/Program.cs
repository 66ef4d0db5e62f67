using Engine;
using Gallery;
using Gallery.Offline;
using Gallery.Pages;
using Vyx2;

var names = args.Where(word => !word.StartsWith('-')).ToArray();
var isPhone = args.Contains("--phone");
if (names.Length != 2 || args.Except(names).Except(["--phone", "--wide", "--german", "--danish"]).Any())
{
    Console.Error.WriteLine("""
        Usage: Gallery NAME PICTURE.png [--wide | --phone] [--german | --danish]
          Draws a page, popup, layout, template or scene with the content pack, 1280 x 720 or 540 x 960.
          A name that does not exist lists those that do.
        """);
    return 2;
}

if (args.Contains("--german"))
    OfflineFramework.Language = "de_de";
if (args.Contains("--danish"))
    OfflineFramework.Language = "da_dk";
using var runtime = new Runtime(new RuntimeOptions().WithGameNames());
IGalleryKind[] kinds = [new GalleryPages(), new GalleryPopups(), new GalleryLayouts(), new GalleryTemplates(), new GalleryScenes()];
var (width, height) = isPhone ? (540, 960) : (1280, 720);
try
{
    return new Photographer(kinds).Save(names[0], names[1], width, height) ? 0 : 1;
}
catch (DamagedContentException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
