using Engine;
using Pictures;
using SkiaSharp;

if (Options.Parse(args) is not { } options)
{
    Console.Error.WriteLine("Pictures FOLDER [--size 540x960] [--language Russian] [SCENE...]");
    return 2;
}
Directory.CreateDirectory(options.Folder);
using var game = new GameLoop();
game.Log.Written += line => Console.Error.WriteLine($"{line.Level}: {line.Text} {line.Error}");
game.View.Resize(options.Width, options.Height);
game.Scenes.Register(typeof(KitSheet).Assembly);
game.Run(() => game.Scenes.Load("Kit").Detach());
for (var i = 0; i < 30; i++)
    game.Frame(1 / 60.0);
using var surface = SKSurface.Create(new SKImageInfo(options.Width, options.Height));
game.Run(() => game.Renderer.Draw(surface));
using var image = surface.Snapshot();
using var data = image.Encode(SKEncodedImageFormat.Png, 90);
File.WriteAllBytes(Path.Combine(options.Folder, "Kit.png"), data.ToArray());
return 0;
