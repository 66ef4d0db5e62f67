/*
 * Opens the sample creation in an editor with tools for selecting, moving and changing its
 * elements. Show loads the creation into the viewer of CreationPage, connects the parts of the
 * tools template and selects one card to begin with. From then on SampleEditor keeps the
 * selection, the manipulator and the panel in step, and the buttons of SampleItemPanel call back
 * into that editor.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Gallery.Offline;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.UI;

namespace Gallery.Pages;

/// <summary>The sample creation with the tools that change it.</summary>
internal static class PageEditorPage
{
    /// <summary>
    /// As async void it cannot be awaited: the caller may go on while the creation is still loading
    /// and the tools are not there yet.
    /// </summary>
    public static async void Show()
    {
        OfflineFramework.Start();
        AvatarSetup.Initialize();
        new SceneObject("touches").AddComponent<TouchManager>();
        var viewer = CreationPage.AddViewer();
        var camera = viewer.SnapshotCamera!;
        // A little more than the 5 of the page, so that a margin of 0.7 stays around it; narrow
        // screens widen as in CreationPage.
        camera.OrthographicSize = 5.7f * MathF.Max(1f, 1f / camera.Aspect);
        await viewer.Load(SerializationUtility.Serialize(SampleCreation.Create()), 1, null, CancellationToken.None);

        var editor = App.Resources.Load<Template>("templates/editor/page_tools").Instantiate();
        // Stays inactive until camera, controller, selection and manipulator know one another, and
        // is turned on only when these references are set.
        editor.SetActive(false);
        var controller = editor.AddComponent<CameraControllerBase>();
        editor.AddComponent<CameraManBase>().SetBounds(Rect.FromEdges(-20f, -20f, 20f, 20f));
        controller.CameraConfig = new ChatroomCameraControlConfig();
        editor.Get<UGCSelection>()!.CameraController = editor.Get<UGCManipulator2D>()!.CameraController = controller;
        editor.Get<EditorElementTouchInteraction>()!.Camera = camera;
        editor.Get<UGCSelection>()!.PageCamera = PageCamera();
        viewer.Transform.SetParent(editor.Transform);
        var sample = editor.AddComponent<SampleEditor>();
        (sample.Selection, sample.Manipulator) = (editor.Get<UGCSelection>()!, editor.Get<UGCManipulator2D>()!);
        editor.SetActive(true);

        var elements = viewer.AllElements().ToList();
        sample.Manipulator.AddElements(elements);
        await App.Loop.NextFrame(default);
        // Without such a card the editor opens with nothing selected.
        if (elements.Find(element => element.GetModel() is SpriteElementModel { GraphicsKey: "shape_card" }) is { } card)
        {
            card.GetModel()!.Model = SampleItem.Of("shape_card", 30);
            // Manipulator and selection each keep their own selected element, so both must be
            // told.
            sample.Manipulator.SetSelectedElement(card);
            sample.SetSelection(card);
        }
    }

    /// <summary>It only says how large the page is.</summary>
    private static Camera PageCamera()
    {
        // Never draws, as it is disabled. Half a height of 5 and an aspect of 1 describe a page of
        // 10 by 10.
        var camera = new SceneObject("page").AddComponent<Camera>();
        camera.Enabled = false;
        camera.IsOrthographic = true;
        camera.OrthographicSize = 5f;
        camera.Aspect = 1f;
        return camera;
    }

    private sealed class SampleEditor : UGCElementsEditor
    {
        /// <summary>
        /// Opened as soon as the component is made, so Managers.UIManager must be ready by then,
        /// which is why Show starts the framework first.
        /// </summary>
        private readonly SampleItemPanel panel = Managers.UIManager.Open<SampleItemPanel>("Main UI");

        public override void SetSelection(UGCElement element)
        {
            Selection.SetSelection(element);
            panel.Show(element);
        }

        public override void Deselect()
        {
            base.Deselect();
            Selection.ClearSelection();
            panel.Hide();
        }

        /// <summary>
        /// Gives null and changes nothing when the viewer cannot make the element. Otherwise the
        /// new element is put in front and becomes the selected one.
        /// </summary>
        public override async Task<UGCElement?> AddElement(UGCElementModel model, Action<UGCElement>? shape = null)
        {
            if (await Viewer.CreateWholeElement(model, Lifetime) is not { } element)
                return null;

            AddElementInFront(element, shape);
            Manipulator.SetSelectedElement(element);
            SetSelection(element);
            return element;
        }

        public override void DeleteElement(UGCElement element)
        {
            // Deselecting comes first, so that neither the selection nor the panel still holds the
            // element when it leaves the manipulator and the viewer.
            Deselect();
            Manipulator.RemoveElement(element);
            Viewer.RemoveElement(element);
        }

        protected override void OnAwake()
        {
            base.OnAwake();
            // Needs the controller on the same object, so Show adds CameraControllerBase before
            // this component.
            CameraController = this.Get<CameraControllerBase>();
        }

        protected override void DispatchQuillfenFeatureUsageStarted()
        {
        }
    }

    private sealed class SampleItemPanel : EditorJokerPanel
    {
        /// <summary>
        /// The cast holds only while the current editor is a SampleEditor, so this panel cannot
        /// serve another editor.
        /// </summary>
        private static SampleEditor Editor => (SampleEditor)UGCElementsEditor.EditorInstance!;

        protected override void OnClickedFlipButton() => Editor.Manipulator.Flip();

        protected override void OnClickedRecolourButton()
        {
        }

        protected override void OnClickedLayerUpButton() => Editor.MoveSelectedForward();

        protected override void OnClickedLayerDownButton() => Editor.MoveSelectedBack();

        /// <summary>
        /// The copy is made in the background. TargetItem must be set, so the button counts on an
        /// element being shown in the panel.
        /// </summary>
        protected override void OnClickedCloneButton() => Editor.AddCopyOf(TargetItem!.UgcElement).Detach("The sample was not copied");

        protected override void OnClickedRemoveButton() => Editor.DeleteElement(TargetItem!.UgcElement);
    }
}
