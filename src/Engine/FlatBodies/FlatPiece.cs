using nkast.Aether.Physics2D.Dynamics;
using NativeBody = nkast.Aether.Physics2D.Dynamics.Body;
using NativeShape = nkast.Aether.Physics2D.Collision.Shapes.Shape;

namespace Engine.FlatBodies;

/// <summary>The solid form of a shape in the simulation.</summary>
sealed class FlatPiece(FlatShape shape)
{
    static readonly List<NativeShape> Casts = [];

    readonly List<Fixture> fixtures = [];
    (int, Kernel) form;
    Matrix3x2 place;

    /// <summary>Takes over the form, place and surface of its shape. True when the weight may have changed.</summary>
    public bool Follow(NativeBody native, in Matrix3x2 home, FlatBody? body)
    {
        var (place, form) = (FlatForms.Plan(shape.Object.StillMatrix) * home, (shape.Parts, shape.Part(0)));
        var reform = form != this.form || !Same(this.place, place);
        if (reform)
        {
            (this.place, this.form) = (place, form);
            Cast(native);
        }
        var (grip, bounce) = (MathF.Max(0, shape.Grip ?? body?.Grip ?? 0.5f), Calc.Clamp01(shape.Bounce ?? body?.Bounce ?? 0));
        if (fixtures.Count > 0 && (fixtures[0].Friction != grip || fixtures[0].Restitution != bounce)) Coat(native, grip, bounce);
        return reform;
    }

    void Cast(NativeBody native)
    {
        Leave(native);
        Casts.Clear();
        shape.Cast(place, Casts);
        foreach (var cast in Casts)
        {
            var fixture = new Fixture(cast) { Tag = shape };
            native.Add(fixture);
            fixtures.Add(fixture);
        }
        native.Awake = true;
    }

    void Coat(NativeBody native, float grip, float bounce)
    {
        foreach (var fixture in fixtures) (fixture.Friction, fixture.Restitution) = (grip, bounce);
        // Contacts that exist already would keep the old values.
        for (var edge = native.ContactList; edge is not null; edge = edge.Next)
        {
            edge.Contact.ResetFriction();
            edge.Contact.ResetRestitution();
        }
        native.Awake = true;
    }

    public void Leave(NativeBody native)
    {
        foreach (var fixture in fixtures) native.Remove(fixture);
        fixtures.Clear();
    }

    /// <summary>Whether two matrices are the same, apart from rounding errors.</summary>
    static bool Same(in Matrix3x2 a, in Matrix3x2 b)
    {
        var way = a - b;
        return MathF.Abs(way.M11) + MathF.Abs(way.M12) + MathF.Abs(way.M21) + MathF.Abs(way.M22) + MathF.Abs(way.M31) + MathF.Abs(way.M32) < 1e-3f;
    }
}
