/*
 * Puts dressed dolls into a room: one at each goal of its walks, one waving at the spawn point,
 * and strollers at random points that can be reached. Add chooses the places and Put dresses,
 * poses and turns each doll. Both draw from one random generator, so the order of the calls
 * decides who wears what and stands where.
 */
using System.Numerics;
using Engine;
using Gallery.Offline;
using Gallery.Sheets;

namespace Gallery.Rooms;

/// <summary>Fills a room with people, to judge it by: one wherever a prop sends avatars, the others here and there.</summary>
internal sealed class RoomFigures(RoomWalks walks)
{
    private static readonly string[] Skins = ["#FBD9C0", "#E9B48C", "#C98A5E", "#8D5A3B", "#5C3A28"];

    private readonly PackedAvatars avatars = new();
    /// <summary>
    /// The fixed seed gives the same people for the same content. One more draw anywhere shifts all
    /// that come after it.
    /// </summary>
    private readonly Random random = new(3);

    public void Add(int strollers)
    {
        foreach (var (prop, point, animation) in walks.Goals.ToList())
            Put(point, animation, looksLeft: prop.Transform.Euler.Y > 45f);

        Put(walks.Spawn, "wave", looksLeft: false);
        var area = walks.Surface.Area;
        // Twenty tries for each stroller, so 160 for 8; where little ground can be reached, fewer
        // may appear. The query is lazy, so its draws alternate with those in Put, and a ToList
        // here would change the pictures.
        var places = Enumerable.Range(0, strollers * 20).Select(_ => area.At(new Vector2(random.NextSingle(), random.NextSingle())))
            .Select(place => new Vector3(place.X, 0f, place.Y)).Where(place => walks.CanReach(place, within: 0.01f));
        foreach (var place in places.Take(strollers))
            Put(place, null, random.Next(2) == 0);
    }

    private void Put(Vector3 place, string? animation, bool looksLeft)
    {
        // One random piece of each type, leaving out types that have none.
        var outfit = avatars.Wearing(((string[])["hair", "bottom", "top"]).Select(avatars.OfType).Where(things => things.Count > 0).Select(things => things[random.Next(things.Count)]).ToList());
        var doll = new Doll(avatars["avatar"], outfit.Select(worn => avatars[worn])).WithSkin(Skins[random.Next(Skins.Length)]);
        // Without an animation, or with one that is not found, the doll takes the idle pose below.
        var pose = avatars.Moving.Contains(animation) ? avatars[animation!].Animations.GetValueOrDefault(animation!) : null;
        doll.Pose((pose ?? avatars["default"].Animations["idle"], 0.5f)).BakeForRooms();
        doll.Skeleton.ScaleX = looksLeft ? -1f : 1f;
        doll.Transform.Position = place;
        doll.Transform.LocalEuler = new Vector3(0f, -45f, 0f);
        // The camera looks down by 30°, which shortens upright things to cos 30°, about 0.866.
        // Stretching by 1 / 0.866, about 1.155, makes up for it. The turn of -45° above is the
        // camera's own, so change these along with RoomCamera.
        doll.Transform.LocalScale = new Vector3(1f, 1f / MathF.Cos(30f * Maths.DegreesToRadians), 1f);
    }
}
