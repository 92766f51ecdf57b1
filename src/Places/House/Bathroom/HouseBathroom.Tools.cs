using Game.Characters.Looks;

namespace Places.House.Bathroom;

// Soap and foam, shower and towel.
public sealed partial class HouseBathroom
{
    /// <summary>A point of his body that goes along with it.</summary>
    SceneObject OnBody(string bone, float right, float up, float ahead) => new("Point", zimble.Find(bone)) { LocalPosition = new(right, up, ahead) };

    /// <summary>What the child can take. It glides over the friend.</summary>
    SceneObject Tool(string name, Vector3 place, Vector3 size, Vector3 middle = default, bool touchable = false)
    {
        var tool = Put(name);
        tool.Position = place;
        tool.Add<BoxShape>(b => (b.Size, b.Center, b.Trigger, b.Enabled) = (size, middle, true, touchable));
        tool.Add<Body>(b => (b.Kind, b.Gravity, b.LockedTurns) = (BodyKind.Kinematic, false, Axes.All));
        tool.Add<InteractableObject>();
        tool.Add<Speaker>();
        return tool;
    }

    static readonly AnimatorPlan Waves = AnimatorPlan.Answers("Tool", PropMoves.Jump.Last("Interact2", 0.8f), PropMoves.Animate);

    void PutSoap(CharacterMaterialController skin)
    {
        var middle = BathroomLook.Tub with { Y = BathroomLook.Water };
        var bar = Tool("Soap", middle + new Vector3(0.38f, 0.04f, -0.1f), new(0.3f, 0.24f, 0.2f));
        var look = new SceneObject("Look", bar);
        BathroomLook.PutSoap(look);
        RestingTool.Put(bar, look, Sounds.Squeak_1);
        var ripples = At("Ripples", bar.Position - new Vector3(0, 0.025f, 0));
        // They stay inside the tub.
        ripples.LocalScale = new(0.7f);
        ripples.Add<WaterCircle>(w => (w.CircleInstance, w.spawnCount) = (BathroomLook.Ring, 2));

        soap = bar.Add<SoapController>(s =>
        {
            bar.Add<Animator>(a => a.Plan = Waves);
            (s.Character, s.waterCircles) = (skin, ripples);
            (s.dragAnchor, s.dragAnchor2) = (At("Soap low", middle + new Vector3(0, 0, -0.26f)), At("Soap high", middle + new Vector3(0, 0.6f, -0.2f)));
            (s.LeftRestriction, s.RightRestriction, s.DownRestriction) = (At("Soap left", middle - new Vector3(0.62f, 0, 0)), At("Soap right", middle + new Vector3(0.62f, 0, 0)), s.dragAnchor);
            s.points =
            [
                OnBody(Bone.Head, -0.12f, 0.08f, 0.1f), OnBody(Bone.Head, 0.12f, 0.08f, 0.1f), OnBody(Bone.Head, -0.09f, 0.24f, 0.1f), OnBody(Bone.Head, 0.09f, 0.24f, 0.1f),
                OnBody(Bone.Head, 0, 0.14f, 0.15f), OnBody(Bone.Head, 0, 0.01f, 0.15f), OnBody(Bone.Chest, 0, 0, 0.08f), OnBody(Bone.Spine, 0, 0.01f, 0.12f)
            ];
            (s.GrabSound, s.UseSounds) = (Media.Find<Sound>(Sounds.Squeak_1), [.. new[] { Sounds.Foam_1, Sounds.Foam_2, Sounds.Foam_3 }.Select(name => Media.Find<Sound>(name)!)]);
            s.Particle = new SceneObject("Suds", bar).Add<ParticleSource>(p =>
            {
                Recipes.Bubbles(p);
                p.PlaysItself = false;
                p.Rate = 16;
                p.Life = (0.6f, 1.6f);
                p.Size = (0.025f, 0.09f);
                p.Speed = (0.1f, 0.5f);
                p.Shape = EmitShape.Fan(160, 0.08f);
                p.Pull = new(0, 0.25f, 0);
                p.Sway = 0.06f;
            });
            s.soapClusters = PutFoam(middle);
        });
    }

    List<SoapClusterController> PutFoam(Vector3 middle)
    {
        var foam = At("Foam", middle + new Vector3(-0.46f, 0.01f, -0.34f));
        var inside = At("Inside", zimble.Find(Bone.Chest)!.Position, zimble);
        List<SceneObject> body =
        [
            OnBody(Bone.Chest, 0, 0.03f, 0.12f), OnBody(Bone.Chest, -0.1f, 0.03f, 0.09f), OnBody(Bone.Chest, 0.1f, 0.03f, 0.09f), OnBody(Bone.Spine, 0, -0.02f, 0.15f),
            OnBody(Bone.Head, -0.2f, 0.1f, 0.08f), OnBody(Bone.Head, 0.2f, 0.1f, 0.08f)
        ];
        foam.Add<SoapFoamSpawner>(f => (f.part, f.faceClusters) = (BathroomLook.FoamPiece, body));
        var spawner = foam.Get<SoapFoamSpawner>()!;
        spawner.SpawnBath();
        // The tub is round, and somebody sits in it.
        foreach (var piece in foam.Children.SelectMany(cluster => cluster.Children).ToArray())
        {
            var way = piece.Position - middle;
            if (new Vector2(way.X / BathroomLook.Wide, way.Z).Length() > BathroomLook.Inside - 0.03f || new Vector2(way.X, way.Z - 0.08f).Length() < 0.13f) piece.DestroyNow();
        }
        foam.Position += inside.Position - foam.Position;
        spawner.SpawnFace();
        foam.Position = middle + new Vector3(-0.46f, 0.01f, -0.34f);
        return [.. foam.Children.Concat(body).Select(cluster => cluster.Add<SoapClusterController>())];
    }

    void PutShower(CharacterMaterialController skin)
    {
        var over = seat.Position;
        var home = over with { X = BathroomLook.Tub.X + 0.72f, Y = 1.3f };
        var pole = Put("Shower pole", home with { X = home.X + 0.15f, Z = home.Z + 0.12f });
        pole.Show("Pole", Forms.Tube([new(0, -home.Y, 0), new(0, 0.12f, 0), new(-0.05f, 0.17f, -0.04f)], _ => 0.022f, 12), default, "#F2C14E", ink: 3);
        pole.Show("Foot", Forms.Cylinder(0.09f, 0.05f, 0.02f), new(0, 0.02f - home.Y, 0), "#F2C14E", ink: 3);

        var head = Tool("Shower", home, new(0.36f, 0.34f, 0.24f), new(0.04f, 0.04f, 0));
        var look = new SceneObject("Look", head);
        BathroomLook.PutShower(look);
        RestingTool.Put(head, look, Sounds.Drop_1);
        var jet = new SceneObject("Jet", head) { LocalPosition = new(0, -0.05f, 0) };
        jet.Add<Speaker>(s => (s.Sound, s.Loop, s.Volume) = (Media.Find<Sound>(Sounds.RainLoop), true, 0.7f));
        jet.Add<ParticleSource>(p => Jet(p, 130, "#BDEBFF"));
        // Behind him only half of the water would be seen.
        new SceneObject("Drops before him", jet) { LocalPosition = new(0, 0, -0.3f) }.Add<ParticleSource>(p => Jet(p, 90, "#BDEBFF"));
        var mud = new SceneObject("Muddy drops", jet).Add<ParticleSource>(p =>
        {
            Jet(p, 26, "#B98A5E");
            (p.Object.LocalPosition, p.Shape, p.Speed, p.Life) = (new(0, -0.45f, -0.18f), EmitShape.Fan(120, 0.16f), (0.2f, 0.6f), (0.3f, 0.45f));
        });
        Put("Hose").Add<Hose>(h => (h.From, h.To) = (At("Tap", pole.Position - new Vector3(0, 0.55f, 0)), new("Grip", head) { LocalPosition = new(0.16f, 0.13f, 0) }));
        head.Add<Animator>(a => a.Plan = Waves);
        shower = head.Add<ShowerController>(s =>
        {
            s.Character = skin;
            (s.LeftRestriction, s.RightRestriction, s.DownRestriction) = (At("Shower left", over - new Vector3(0.4f, 0, 0)), At("Shower right", home), At("Shower low", home with { Y = 1.2f }));
            s.points = [OnBody(Bone.Head, -0.13f, 0.2f, 0), OnBody(Bone.Head, 0, 0.3f, 0), OnBody(Bone.Head, 0.13f, 0.2f, 0)];
            s.trigger = jet.Add<BoxShape>(b =>
            {
                b.Size = new(0.2f, 0.8f, 0.2f);
                b.Center = new(0, -0.45f, 0);
                b.Trigger = true;
                b.Pickable = false;
                b.Enabled = false;
            });
            s.InnerParticles = [mud.Object];
            (s.GrabSound, s.HintSound) = (Media.Find<Sound>(Sounds.Clank_2), Media.Find<Sound>(Sounds.Drop_1));
        });
        // Foam slides off his shoulders while the water runs over them.
        foreach (var x in new[] { -0.13f, 0, 0.13f })
        {
            var lump = Put("Sliding foam");
            foreach (var (right, up, size) in new[] { (0f, 0f, 0.05f), (0.045f, 0.02f, 0.035f), (-0.04f, 0.025f, 0.03f) }) lump.Show("Foam", Forms.Ball(size, 12), new(right, up, 0), "#FFFFFF", ink: 0, glow: 0.25f);
            lump.Active = false;
            shower.Colliders.Add(lump.Add<ShowerColliderController>(z =>
            {
                (z.detectRadius, z.ShowerController, z.ShowerDetectorPoint) = (0.12f, shower, At("Below the shower", over + new Vector3(x, 0, 0)));
                (z.StartPoint, z.EndPoint) = (At("Shoulder", over + new Vector3(x * 1.2f, 0.36f, -0.14f)), At("Water", over + new Vector3(x * 1.6f, 0.08f, -0.2f)));
            }));
            lump.Position = shower.Colliders[^1].StartPoint.Position;
        }

        static void Jet(ParticleSource p, float rate, string color)
        {
            (p.Picture, p.PlaysItself, p.Rate, p.Tint) = (Media.Find<Picture>(Pictures.Drop), false, rate, Color.Of(color));
            p.Shape = EmitShape.Fan(360, 0.09f);
            p.Angle = 0;
            p.Speed = (0, 0.15f);
            p.Pull = new(0, -7, 0);
            p.Life = (0.36f, 0.48f);
            (p.Size, p.Stretch) = ((0.03f, 0.055f), 0.12f);
        }
    }

    void PutTowel(CharacterMaterialController skin)
    {
        var cloth = Tool("Towel", new(-0.4f, 1.36f, 1.08f), new(0.46f, 0.66f, 0.2f), new(0, -0.26f, 0));
        var hook = At("Hook", cloth.Position, cloth);
        BathroomLook.PutHook(hook);
        var hanging = new SceneObject("Hanging", cloth);
        BathroomLook.PutTowel(hanging);
        RestingTool.Put(cloth, hanging, Sounds.Rustle);
        hanging.Add<Animator>(a => a.Plan = Waves);
        var bundle = new SceneObject("Bundle", cloth) { Active = false };
        BathroomLook.PutBundle(bundle);
        // The hook stays on the wall.
        var empty = Put("Empty hook");
        (empty.Position, empty.Active) = (cloth.Position, false);
        BathroomLook.PutHook(empty);
        hook.MoveUnder(hanging);
        towel = cloth.Add<TowelController>(t =>
        {
            (t.Character, t.TowelOriginal, t.TowelOriginalLeft, t.DraggingTowel) = (skin, hanging, empty, bundle);
            // The way that the hand shows takes a little longer: whoever copies it once has dried him.
            t.activeTimeMax = 2.4f;
            (t.DragAnchor, t.LowPoint) = (At("Towel plane", Place + new Vector3(0, 0.4f, -0.32f)), At("Towel low", Place + new Vector3(0, 0.14f, 0)));
            t.points =
            [
                OnBody(Bone.Head, -0.22f, 0.1f, 0), OnBody(Bone.Chest, -0.1f, 0, 0.1f), OnBody(Bone.Head, 0, 0.25f, 0.1f), OnBody(Bone.Spine, 0, 0, 0.1f), OnBody(Bone.Chest, 0.1f, 0, 0.1f),
                OnBody(Bone.Head, 0.22f, 0.1f, 0)
            ];
            (t.GrabSound, t.UseSounds) = (Media.Find<Sound>(Sounds.Rustle), [Media.Find<Sound>(Sounds.Sponge_1)!, Media.Find<Sound>(Sounds.Sponge_2)!, Media.Find<Sound>(Sounds.Sponge_3)!]);
        });
    }
}
