/*
 * Furnishes a home from a JSON description by driving the owner's game from the test. Furnishes
 * moves the owner in, clicks away the choice of first furniture if it shows, and waits for the
 * editor's shop. Furnish then runs inside the program and places the pieces in the order of the
 * list, before the home is saved under its English title.
 */
using System.Numerics;
using Engine;
using Newtonsoft.Json.Linq;
using Plays;
using Vyx2.Creations;

namespace Residents;

/// <summary>Moves into a home of the list and furnishes it in its editor.</summary>
internal static class Homes
{
    /// <summary>The styles as the game names them to players.</summary>
    private static readonly Dictionary<string, string> Styles = new() { ["home_cosy"] = "Cosy", ["home_seaside"] = "Seaside", ["home_starlight"] = "Starlight" };

    public static void Furnishes(this Player owner, JObject home)
    {
        // Only types of the base library may cross into the program, so the home travels as text
        // and is parsed again there.
        var text = home.ToString();
        owner.MovesIn(Styles[(string)home["style"]!]).Finds(() => IsChoosing() || MyHomeModeController.IsEditing);

        // Whoever has one of each of the first things already is not asked for them.
        if (owner.Ask(IsChoosing))
            owner.Clicks("Done");
        owner.Finds(() => App.Scenes.Find<MyHomeShopToEditorBinder>() != null).Waits(1);
        owner.WaitsFor(owner.Ask(() => Furnish(JObject.Parse(text))));
        owner.SavesHome((string)home["title"]!["en"]!).StandsAtHome();
    }

    private static bool IsChoosing() => App.Scenes.Find<FurnitureSelectionController>() != null;

    private static async Task<bool> Furnish(JObject home)
    {
        var (editor, copies) = (CurrentMyHomeEditor.Value!, new Dictionary<string, int>());
        foreach (var piece in home["pieces"]!)
        {
            var name = (string)piece["prop"]!;
            // Copies are counted by the first word of the name: "chair red" and then "chair blue"
            // ask for copies 1 and 2.
            var copy = copies[name.Split(' ')[0]] = copies.GetValueOrDefault(name.Split(' ')[0]) + 1;
            var item = await Things.Find(name, copy);
            editor.Deselect();
            App.Scenes.Find<MyHomeShopToEditorBinder>()!.ItemRendererClicked(item);
            await App.Loop.Until(() => editor.GetSelectedProp()?.Model!.ItemRelation == item);
            if ((bool?)piece["flip"] == true)
                editor.Flip();

            var place = editor.GetSelectedProp()!.Transform;
            // The list gives only x and z: [2, 3] moves the piece there and keeps its height.
            place.Position = new Vector3((float)piece["at"]![0]!, place.Position.Y, (float)piece["at"]![1]!);
        }

        editor.Deselect();
        return true;
    }
}
