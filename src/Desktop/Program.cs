using Core;
using Engine;

var home = Profile.Home("Dobrix");
using var game = new GameLoop(() => DateTimeOffset.UtcNow, Environment.TickCount, Profile.Open(home));
game.Log.Written += line => Console.Error.WriteLine(LogFile.Format(line));
game.App.Name = "Dobrix";
using var window = new Window(game, new WindowSettings("Dobrix", Icon: "logo"));
game.Audio.Device = new SoundDevice(game.Log);
ClientApp.Start(game);
window.Run();
return 0;
