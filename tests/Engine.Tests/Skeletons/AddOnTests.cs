/*
 * Checks how add-ons merge into a skeleton and leave it again: the order of slots, shared bones,
 * refusal and separate colours. Merge returns a handle that Remove takes back, and Order reads the
 * slot names afresh at each use, so it shows the state after the latest call.
 */
using Engine.Skeletons;

namespace Engine.Tests;

public sealed class AddOnTests
{
    private readonly Skeleton skeleton = new(Puppet.Body, scale: 0.5f);

    private IEnumerable<string> Order => skeleton.Slots.Select(slot => slot.Name);

    [Fact]
    public void Slots_lie_by_their_layers_whatever_the_order_of_dressing()
    {
        skeleton.Merge(Puppet.AddOn([Puppet.Layer("coat", "trunk"), Puppet.Layer("coat", "arm"), new("lost", "root") { After = "nowhere" }]));
        skeleton.Merge(Puppet.AddOn([Puppet.Layer("shirt", "trunk"), Puppet.Layer("shirt", "arm"), new("print", "root") { After = "shirt.trunk" }]));

        // The body ranks shirt below coat, but names "shirt.arm" above both, so on the arm the
        // shirt covers the coat. A slot whose predecessor doesn't exist goes to the end.
        Assert.Equal(["trunk", "shirt.trunk", "print", "coat.trunk", "eye", "arm", "coat.arm", "shirt.arm", "lost"], Order);
    }

    [Fact]
    public void What_add_ons_share_stays_until_the_last_of_them_has_left()
    {
        var bag = Puppet.AddOn([new("bag", "strap")], new BoneData("strap", "arm", 10, 80));
        var (first, second) = (skeleton.Merge(bag), skeleton.Merge(bag));
        var charm = skeleton.Merge(Puppet.AddOn([new("charm", "strap")]));
        // Bone data is given in the space of the figure: (10, 80) less the arm at (0, 100) is (10,
        // -20), halved by the scale.
        Assert.Equal((5f, -10f), (skeleton.FindBone("strap")!.X, skeleton.FindBone("strap")!.Y));

        skeleton.Remove(first);
        // A second removal of the same handle does nothing; if it counted, the bag would vanish
        // while the other handle still holds it.
        skeleton.Remove(first);
        Assert.Contains("bag", Order);
        skeleton.Remove(second);
        // The slot has lost its last owner, but the charm still hangs on the strap, so the bone
        // stays.
        Assert.Equal((null, true), (skeleton.FindSlot("bag"), skeleton.FindBone("strap") is not null));
        skeleton.Remove(charm);

        Assert.Equal(["trunk", "eye", "arm"], Order);
        Assert.Equal(["root", "arm", "forearm"], skeleton.Bones.Select(bone => bone.Name));
    }

    [Fact]
    public void An_add_on_that_does_not_fit_changes_nothing()
    {
        // The coat and the wing would fit. Neither may remain once the tail fails for want of its
        // bone.
        var misfit = Puppet.AddOn([Puppet.Layer("coat", "trunk"), new("tail", "rump")], new BoneData("wing", "root", 0, 0));

        Assert.Equal("Slot bone not found: rump", Assert.Throws<InvalidDataException>(() => skeleton.Merge(misfit)).Message);
        Assert.Equal((3, 3), (skeleton.Slots.Count, skeleton.Bones.Count));
    }

    [Fact]
    public void Two_figures_in_one_shirt_keep_their_own_colours()
    {
        var shirt = Puppet.AddOn([Puppet.Layer("shirt", "trunk")]);

        skeleton.Merge(shirt).Skin!.FindAll("shirt.trunk").Single().Color = Color.Red;

        // Each merge has attachments of its own, so the red stays with the first figure.
        Assert.Equal(Color.White, new Skeleton(skeleton.Data).Merge(shirt).Skin!.FindAll("shirt.trunk").Single().Color);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    public void A_file_that_is_cut_short_is_refused(int length) =>
        Assert.Throws<InvalidDataException>(() => SkeletonFile.Read(new SkeletonFile().Write()[..length]));
}
