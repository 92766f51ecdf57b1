namespace Engine.Animation;

/// <summary>
/// The things below an animator that its clips move, and how they stood when they were built. When the object is cloned in the middle of
/// a motion, the copy takes this along, so that it doesn't take a raised arm for the normal one.
/// </summary>
public sealed class Puppet : ICloneOf
{
    readonly List<Joint> joints = [];
    int[] places = [];

    internal bool Bound { get; private set; }

    internal void Unbind() => Bound = false;

    /// <summary>Looks up everything that the clips name. What a body doesn't have is left out: not everybody has a tail.</summary>
    internal void Bind(SceneObject root, IEnumerable<Clip> clips, LayerPlayer[] layers)
    {
        // Things that the last plan didn't move may have been moved by others since, so they are measured anew. The joints of a copy are kept.
        var known = places.Length > 0;
        joints.RemoveAll(j => j.Thing.Gone || known && j.Moves == 0);
        (Bound, places) = (true, []);
        foreach (var joint in joints) joint.Return();
        foreach (var clip in clips)
            foreach (var track in clip.Tracks)
                if (track.Target != Targets.Travel && JointOf(track.Target, root) is { } joint) joint.Moves |= 1u << (int)track.Part;
        foreach (var joint in joints)
        {
            joint.Allowed = 0;
            for (var i = 0; i < layers.Length; i++) if (Covers(layers[i].Plan.Only, joint.Thing, root)) joint.Allowed |= 1u << i;
        }
    }

    Joint? JointOf(int target, SceneObject root)
    {
        if (target < places.Length && places[target] >= 0) return joints[places[target]];
        if ((target == Targets.Self ? root : root.Find(Targets.Name(target))) is not { } thing) return null;
        // A copy has its joints already, but they have no numbers yet.
        var place = joints.FindIndex(j => ReferenceEquals(j.Thing, thing));
        if (place < 0)
        {
            place = joints.Count;
            joints.Add(new(thing));
        }
        for (var i = places.Length; i <= target; i++) places = [.. places, -1];
        places[target] = place;
        // The game decides where the animator's own object is; what clips do is added to that.
        if (target == Targets.Self) joints[place].Jolt ??= new();
        return joints[place];
    }

    /// <summary>The nearest name above the thing decides: "Chest" includes everything below it, "-Head" excludes that again.</summary>
    static bool Covers(string[] only, SceneObject thing, SceneObject root)
    {
        for (var up = thing; up is not null; up = up.Parent)
        {
            foreach (var name in only)
            {
                if (name == up.Name) return true;
                if (name.Length > 1 && name[0] == '-' && name.AsSpan(1).SequenceEqual(up.Name)) return false;
            }
            if (ReferenceEquals(up, root)) break;
        }
        return only.Length == 0 || only[0][0] == '-';
    }

    /// <param name="cut">Nothing was shown before, so the motion starts without a change from an older one.</param>
    internal void Show(LayerPlayer[] layers, float seconds, float stature, bool cut)
    {
        if (joints.Count == 0) return;
        foreach (var joint in joints) (joint.Goal, joint.LayersBefore, joint.Layers) = (Stance.Rest, joint.Layers, 0);
        for (var i = 0; i < layers.Length; i++)
        {
            if (layers[i].Weight <= 0) continue;
            Sample(layers[i]);
            Lay(layers[i], 1u << i);
        }
        for (var i = 0; i < layers.Length; i++)
        {
            if (layers[i].Melting < 0) continue;
            foreach (var joint in joints)
                if (((joint.Layers | joint.LayersBefore) & 1u << i) != 0) joint.Begin(cut ? 0 : layers[i].Melting, seconds);
            layers[i].Melting = -1;
        }
        foreach (var joint in joints) if (joint.Moves != 0 && !joint.Thing.Gone) joint.Show(seconds, stature);
    }

    void Sample(LayerPlayer layer)
    {
        var play = layer.Play;
        var pass = play.Loop ? layer.Passed - Math.Floor(layer.Passed) : Math.Clamp(layer.Passed, 0, 1);
        for (var i = 0; i < play.Clips.Count; i++)
        {
            var share = play.Shares[i];
            if (share <= 0) continue;
            var time = (float)(pass * play.Clips[i].Length);
            foreach (var track in play.Clips[i].Tracks)
            {
                if (track.Target >= places.Length || places[track.Target] is var place && place < 0) continue;
                var joint = joints[place];
                joint.Sample[track.Part] += track.At(time) * share;
                joint.Sampled |= 1u << (int)track.Part;
            }
        }
    }

    void Lay(LayerPlayer layer, uint bit)
    {
        foreach (var joint in joints)
        {
            if (joint.Sampled == 0) continue;
            var weight = (joint.Allowed & bit) != 0 ? layer.Weight : layer.Weight * layer.Reach;
            if (weight > 0)
            {
                if (layer.Plan.Adds) joint.Goal.Add(joint.Sample, joint.Sampled, weight, joint.Length);
                else joint.Goal.Cover(joint.Sample, joint.Sampled, weight, joint.Length);
                joint.Layers |= bit;
            }
            (joint.Sample, joint.Sampled) = (default, 0);
        }
    }

    /// <summary>The animator was switched off: its own object goes back to where the game has put it.</summary>
    internal void Rest()
    {
        foreach (var joint in joints) joint.Jolt?.Leave();
    }

    void ICloneOf.TakeFrom(object original, Func<object, object> inCopy)
    {
        foreach (var joint in ((Puppet)original).joints)
            if (inCopy(joint.Thing) is SceneObject thing && !ReferenceEquals(thing, joint.Thing))
                joints.Add(new(thing) { Place = joint.Place, Turn = joint.Turn, Scale = joint.Scale, Tint = joint.Tint });
    }
}
