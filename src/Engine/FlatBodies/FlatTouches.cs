using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Common;
using Contact = nkast.Aether.Physics2D.Dynamics.Contacts.Contact;
using Vector2 = System.Numerics.Vector2;

namespace Engine.FlatBodies;

/// <summary>Asks the simulation after each step which flat things touch, and tells it which of them may pass through each other.</summary>
static class FlatTouches
{
    /// <summary>How deep the feet can be in a platform while they still stand on it.</summary>
    const float Sinking = 0.05f;

    public static void Update()
    {
        Touches.Begin();
        var contacts = FlatWorld.Native.ContactList;
        for (var contact = contacts.Next; contact != contacts; contact = contact.Next)
        {
            if (!contact.IsTouching || contact.FixtureA.Tag is not FlatShape a || contact.FixtureB.Tag is not FlatShape b) continue;
            if (!Layers.Meets(a.Object.Layer, b.Object.Layer)) continue;
            contact.GetWorldManifold(out _, out FixedArray2<nkast.Aether.Physics2D.Common.Vector2> points);
            Touches.Mark(a, b, false, FlatForms.From(points[0]).Deep(a.Object.Position.Z));
        }
        Overlaps<FlatShape>.Find(FlatWorld.Shapes);
        Touches.Finish<FlatShape>();
    }

    /// <summary>Called in each step before two touching things push each other.</summary>
    public static void Judge(Contact contact, ref Manifold before)
    {
        if (contact.FixtureA.Tag is not FlatShape a || contact.FixtureB.Tag is not FlatShape b) return;
        if (!Layers.Meets(a.Object.Layer, b.Object.Layer) || a.OneWay && Passes(b, a) || b.OneWay && Passes(a, b)) contact.Enabled = false;
    }

    /// <summary>Whoever has his feet below the platform's top passes through it, whether he moves up, down or aside.</summary>
    static bool Passes(FlatShape guest, FlatShape platform)
    {
        var place = FlatForms.Plan(platform.Object.StillMatrix);
        if (!Matrix3x2.Invert(place, out var home)) return true;
        var up = new Vector2(place.M21, place.M22);
        var height = up.Length();
        up /= height;
        var feet = Vector2.Transform(guest.Farthest(-up), home);
        var box = platform.LocalBounds;
        var depth = (platform.TopAt(Math.Clamp(feet.X, box.Min.X, box.Max.X)) - feet.Y) * height;
        // A thing that falls fast may already be one step's way too deep.
        var falling = Vector2.Dot((platform.SpeedBefore - guest.SpeedBefore).Flat(), up);
        return depth > Sinking + MathF.Max(0, falling) * Clock.StepTime;
    }

    /// <summary>Ends all touches of a chunk. What it still touches afterwards is reported as new.</summary>
    public static void End(FlatChunk chunk)
    {
        foreach (var shape in FlatWorld.Shapes) if (shape.Chunk == chunk) shape.Forget();
        Touches.End(pair => pair.A is FlatShape a && a.Chunk == chunk || pair.B is FlatShape b && b.Chunk == chunk);
    }

    public static void Clear() => Overlaps<FlatShape>.Clear();
}
