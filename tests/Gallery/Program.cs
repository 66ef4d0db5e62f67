/*
 * Entry point of the gallery, which chooses by the first word what to draw. Sheets, rooms, props
 * and the year have commands of their own, and their results become the exit code. Everything else
 * is the name of a thing in one of the Kinds, which goes to a window through LiveStage or to a
 * picture through Photographer. The exit code is 2 for wrong usage, and for pictures 0 or 1.
 */
using Engine;
using Engine.Desktop;
using Gallery;
using Gallery.Offline;
using Gallery.Rooms;
using Gallery.Sheets;
using Vyx2;

if (args is [SheetCommand.Name, .. var rest])
    return SheetCommand.Run(rest);
// RoomCommand gets all words, because it reads from the first whether a room or a prop is wanted.
// SheetCommand above gets only what follows its name.
if (args is [RoomCommand.Room or RoomCommand.Prop, ..])
    return RoomCommand.Run(args);
// Matches exactly two words. Any other number falls through to the checks below.
if (args is [YearCommand.Name, var path])
    return YearCommand.Run(path);

var names = args.Where(word => !word.StartsWith('-')).ToArray();
var isPhone = args.Contains("--phone");
var isLive = args.Contains("--window");
// A window needs only the name, a picture also its path. Taking the names and the known options
// away must leave nothing, so a mistyped "--phnoe" ends in the usage text.
if (names.Length != (isLive ? 1 : 2) || args.Except(names).Except(["--phone", "--wide", "--german", "--danish", "--window"]).Any())
{
    Console.Error.WriteLine("""
        Usage: Gallery NAME (PICTURE.png | --window) [--wide | --phone] [--german | --danish]
          Draws a page, popup, layout or template with the content pack, or a scene that needs no player, 1280 x 720 or 540 x 960.
          With --window it can be tried with mouse and keyboard.
          A name that does not exist lists those that do.
               Gallery sheet KIND PICTURE.png [NAME...]
          Draws avatars, their clothes and their movement.
               Gallery (room | prop) NAME PICTURE.png [OPTION...]
          Draws a room or a prop; see docs/rooms.md.
               Gallery year (PICTURE.png | PICTURE.jpg)
          Draws all rooms on twelve days of the next year, and names what stands in the way on any day.
        """);
    return 2;
}

if (args.Contains("--german"))
    OfflineFramework.Language = "de_de";
// Comes second, so Danish wins when both languages are given.
if (args.Contains("--danish"))
    OfflineFramework.Language = "da_dk";
// Wide is the usual size, so --wide changes nothing, and --phone wins over it.
var (width, height) = isPhone ? (540, 960) : (1280, 720);
var options = new RuntimeOptions().WithGameNames();
if (isLive)
    return DesktopProgram.Run(new DesktopOptions { Title = names[0], Width = width, Height = height, Runtime = options }, () => LiveStage.Show(Kinds(), names[0]));

using var runtime = new Runtime(options);
// Only warns and draws the packed content all the same. A missing archive counts as very old,
// since its time is then reported as the year 1601.
if (File.GetLastWriteTimeUtc(Path.Combine(options.ContentFolder, "assets.zip")) < PackedRooms.LastChange)
    Console.Error.WriteLine("The content has changed since the last build, which this shows. Leave out --no-build to see the change.");
try
{
    return new Photographer(Kinds()).Save(names[0], names[1], width, height) ? 0 : 1;
}
catch (DamagedContentException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}

static IGalleryKind[] Kinds() => [new GalleryPages(), new GalleryPopups(), new GalleryLayouts(), new GalleryTemplates(), new GalleryScenes()];
